// Shows a picture only where a moving mask is bright.
uniform sampler2D _MainTex2;
uniform vec4 _OffestX, _OffestY, mapUv;

vec4 paint() {
    return texel() * color * texture(_MainTex2, mapUv.xy + (mapPosition + vec2(_OffestX.x, _OffestY.x)) * mapUv.zw).r;
}
