// Shows only the part of a picture above a line. "_ClipY" is the height of the line before it is rotated around the middle.
uniform vec4 _TexcoordAtlas, _ClipY, _Rotation;

vec4 paint() {
    vec2 fromMiddle = (uv - _TexcoordAtlas.xy) / _TexcoordAtlas.zw - 0.5;
    float above = dot(fromMiddle, vec2(-sin(_Rotation.x), cos(_Rotation.x))) + 0.5 - _ClipY.x;
    return texel() * color * clamp(above / fwidth(above) + 0.5, 0.0, 1.0);
}
