// A picture that goes on without end, seen as far as a mask is bright.
uniform sampler2D _MainTex2;
uniform vec4 _MainTex, _Brightness, mapUv; // the first: offset and scale

vec4 paint() {
    vec2 from = _MainTex.xy + place * _MainTex.zw;
    vec4 art = texture(picture, vec2(from.x, 1.0 - from.y)) * color * texture(_MainTex2, mapUv.xy + place * mapUv.zw).r;
    return vec4(min(art.rgb * _Brightness.x, art.a), art.a);
}
