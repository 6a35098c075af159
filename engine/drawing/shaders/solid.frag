// A side of a model. Effect: where it faces, from left to right and from below upwards, and whether that is away from the viewer.
// The map shows a ball: the side is lit as that is where it faces the same way. Inner sides get no light.
uniform sampler2D _MatCap;
uniform vec4 mapUv;

#ifdef FADED
// What lies below the whole model shows through each side, and hides those behind. The place is 1, and 0 at the end of soft edges.
uniform sampler2D ground;

vec4 fade(vec4 own) {
    float whole = own.a * place.x / max(color.a, 0.001);
    return own + texelFetch(ground, ivec2(gl_FragCoord.xy), 0) * (whole - own.a);
}
#endif

vec4 paint() {
    vec4 light = texture(_MatCap, mapUv.xy + effect.xy * mapUv.zw);
    vec4 own = texel() * color * (effect.z > 0.5 ? vec4(1.0) : light);
#ifdef FADED
    own = fade(own);
#endif
    return own;
}
