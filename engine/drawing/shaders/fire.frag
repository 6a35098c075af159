// Moves a picture like a flame: a scrolling noise texture shifts it to the sides and upwards. The lower edge does not move.
uniform sampler2D _MainTex2;
uniform vec4 _TexcoordAtlas, _Alpha, _Value1, _Value2, _Value3, _Value4, _Time, _TimeS;

const float rows = 64.0; // of the noise texture
const float room = 10.0 / 9.0; // the size of the area, divided by that of the picture
const float aside = 0.16, up = 0.1; // the shifts at full strength, as fractions of the size of the area

vec4 paint() {
    vec2 noiseUv = vec2(mapPosition.x, mapPosition.y - (_Value4.x + _Value1.x * _Time.x * _TimeS.x) / rows);
    vec2 shift = vec2(2.0 * texture(_MainTex2, noiseUv).r - 1.0, -texture(_MainTex2, noiseUv + vec2(0.0, 0.5)).r);
    vec2 shifted = mapPosition + mapPosition.y * mapPosition.y * shift * vec2(aside * _Value2.x, up * _Value3.x);
    vec2 flame = vec2((shifted.x - 0.5) * room + 0.5, shifted.y * room);
    float inside = flame == clamp(flame, 0.0, 1.0) ? 1.0 : 0.0;
    return texture(picture, _TexcoordAtlas.xy + flame * _TexcoordAtlas.zw, -0.5) * color * inside * (1.0 - _Alpha.x);
}
