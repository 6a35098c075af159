// A flame that clouds drive to the sides and upwards, the more the higher. It stands still at its foot.
uniform sampler2D _MainTex2;
uniform vec4 _TexcoordAtlas, _Alpha, _Value1, _Value2, _Value3, _Value4, _Time, _TimeS;

const float rows = 64.0, room = 10.0 / 9.0, aside = 0.16, up = 0.1; // shares of the area

vec4 paint() {
    vec2 cloud = vec2(place.x, place.y - (_Value4.x + _Value1.x * _Time.x * _TimeS.x) / rows);
    vec2 drive = vec2(2.0 * texture(_MainTex2, cloud).r - 1.0, -texture(_MainTex2, cloud + vec2(0.0, 0.5)).r);
    vec2 from = place + place.y * place.y * drive * vec2(aside * _Value2.x, up * _Value3.x);
    vec2 flame = vec2((from.x - 0.5) * room + 0.5, from.y * room);
    float inside = flame == clamp(flame, 0.0, 1.0) ? 1.0 : 0.0;
    return texture(picture, _TexcoordAtlas.xy + flame * _TexcoordAtlas.zw, -0.5) * color * inside * (1.0 - _Alpha.x);
}
