// A side of a model. Effect: where it faces, from left to right and from below upwards, and whether that is away from the viewer.
// The map shows a ball: the side is lit as that is where it faces the same way. Inner sides get no light.
uniform sampler2D _MatCap;
uniform vec4 mapUv;

vec4 paint() {
    vec4 light = texture(_MatCap, mapUv.xy + effect.xy * mapUv.zw);
    return texel() * color * (effect.z > 0.5 ? vec4(1.0) : light);
}
