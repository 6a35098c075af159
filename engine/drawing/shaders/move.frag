// Draws a texture repeatedly, moved by an offset, and only where a mask is bright.
uniform sampler2D _MainTex2;
uniform vec4 _MainTex, _Brightness, mapUv; // _MainTex: the offset of the picture (xy) and the number of its repetitions (zw)

vec4 paint() {
    vec2 from = _MainTex.xy + mapPosition * _MainTex.zw;
    vec4 art = texture(picture, vec2(from.x, 1.0 - from.y)) * color * texture(_MainTex2, mapUv.xy + mapPosition * mapUv.zw).r;
    return vec4(min(art.rgb * _Brightness.x, art.a), art.a);
}
