// Seen above a line that turns round the middle. At no angle "_ClipY" is its height.
uniform vec4 _TexcoordAtlas, _ClipY, _Rotation;

vec4 paint() {
    vec2 from = (uv - _TexcoordAtlas.xy) / _TexcoordAtlas.zw - 0.5;
    float above = dot(from, vec2(-sin(_Rotation.x), cos(_Rotation.x))) + 0.5 - _ClipY.x;
    return texel() * color * clamp(above / fwidth(above) + 0.5, 0.0, 1.0);
}
