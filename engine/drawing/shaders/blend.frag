// Mixes the colours of a graphic ("own") with those of the background ("below"). MODE is the name of the function to use.
uniform sampler2D background;

vec3 Darken(vec3 below, vec3 own) { return min(below, own); }
vec3 Multiply(vec3 below, vec3 own) { return below * own; }
vec3 ColorBurn(vec3 below, vec3 own) { return 1.0 - (1.0 - below) / max(own, 0.001); }
vec3 LinearBurn(vec3 below, vec3 own) { return below + own - 1.0; }
vec3 DarkerColor(vec3 below, vec3 own) { return lightness(own) < lightness(below) ? own : below; }

vec3 Lighten(vec3 below, vec3 own) { return max(below, own); }
vec3 Screen(vec3 below, vec3 own) { return below + own - below * own; }
vec3 ColorDodge(vec3 below, vec3 own) { return below / max(1.0 - own, 0.001); }
vec3 LinearDodge(vec3 below, vec3 own) { return below + own; }
vec3 LighterColor(vec3 below, vec3 own) { return lightness(own) > lightness(below) ? own : below; }

// Returns "dark" where "by" is less than 0.5, and "light" elsewhere, separately for each channel.
vec3 either(vec3 dark, vec3 light, vec3 by) { return mix(dark, light, step(0.5, by)); }

vec3 HardLight(vec3 below, vec3 own) { return either(Multiply(below, 2.0 * own), Screen(below, 2.0 * own - 1.0), own); }
vec3 Overlay(vec3 below, vec3 own) { return HardLight(own, below); }
vec3 SoftLight(vec3 below, vec3 own) {
    vec3 bright = either(((16.0 * below - 12.0) * below + 4.0) * below, sqrt(below), below + 0.25);
    return below + (2.0 * own - 1.0) * either(below - below * below, bright - below, own);
}
vec3 VividLight(vec3 below, vec3 own) { return either(ColorBurn(below, 2.0 * own), ColorDodge(below, 2.0 * own - 1.0), own); }
vec3 LinearLight(vec3 below, vec3 own) { return below + 2.0 * own - 1.0; }
vec3 PinLight(vec3 below, vec3 own) { return either(Darken(below, 2.0 * own), Lighten(below, 2.0 * own - 1.0), own); }
vec3 HardMix(vec3 below, vec3 own) { return step(1.0, below + own); }

vec3 Difference(vec3 below, vec3 own) { return abs(below - own); }
vec3 Exclusion(vec3 below, vec3 own) { return below + own - 2.0 * below * own; }
vec3 Subtract(vec3 below, vec3 own) { return below - own; }
vec3 Divide(vec3 below, vec3 own) { return below / max(own, 0.001); }

float least(vec3 rgb) { return min(rgb.r, min(rgb.g, rgb.b)); }
float most(vec3 rgb) { return max(rgb.r, max(rgb.g, rgb.b)); }

// Returns a colour with another lightness. It becomes greyer if a channel would otherwise be outside of the range from 0 to 1.
vec3 lit(vec3 rgb, float light) {
    vec3 off = rgb - lightness(rgb);
    return light + off * min(1.0, min(light / max(-least(off), 0.001), (1.0 - light) / max(most(off), 0.001)));
}

// Returns a colour with the hue of "rgb" and the saturation of "as": the difference between its largest and smallest channel.
vec3 as_vivid(vec3 rgb, vec3 as) { return (rgb - least(rgb)) * (most(as) - least(as)) / max(most(rgb) - least(rgb), 0.001); }

vec3 Hue(vec3 below, vec3 own) { return lit(as_vivid(own, below), lightness(below)); }
vec3 Saturation(vec3 below, vec3 own) { return lit(as_vivid(below, own), lightness(below)); }
vec3 Color(vec3 below, vec3 own) { return lit(own, lightness(below)); }
vec3 Luminosity(vec3 below, vec3 own) { return lit(below, lightness(own)); }

vec4 blend(vec4 own) {
    vec4 below = texelFetch(background, ivec2(gl_FragCoord.xy), 0);
    vec3 mixed = clamp(MODE(below.rgb / max(below.a, 0.001), own.rgb / max(own.a, 0.001)), 0.0, 1.0);
    return vec4(mix(own.rgb, mixed * own.a, below.a), own.a);
}
