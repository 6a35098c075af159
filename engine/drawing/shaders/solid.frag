// Lights a face of a model like the part of the ball in the map that faces the same direction. "effect" is this direction, from left to
// right (x) and from bottom to top (y). z is 1 if the face is directed away from the viewer; the map does not change its colours then.
uniform sampler2D _MatCap;
uniform vec4 mapUv;

#ifdef FADED
// Mixes each face of a faded model with the background of the whole model, so that the faces behind it do not show through. "mapPosition"
// is 0 at the outer end of soft edges, and 1 elsewhere.
uniform sampler2D background;

vec4 fade(vec4 own) {
    float whole = own.a * mapPosition.x / max(color.a, 0.001);
    return own + texelFetch(background, ivec2(gl_FragCoord.xy), 0) * (whole - own.a);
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
