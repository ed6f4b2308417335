// A body made of light, up which a gleam wanders.
#include "surface.glsl"
uniform vec4 _LightColor = vec4(0.5, 0.85, 1.0, 1.0);
out vec4 result;

void main()
{
    vec3 base = hueShifted(baseColor().rgb);
    vec3 normal = normalize(worldNormal);
    float bright = 0.4 + 0.65 * dot(base, vec3(0.3, 0.59, 0.11)) + 0.25 * normal.y;
    float gleam = 1.0 - abs(fract(worldPosition.y * 0.5 - _BrkTime * 0.25) * 2.0 - 1.0);
    float rim = rimOf(normal);
    result = vec4(mix(_LightColor.rgb * bright, base, 0.85) + _LightColor.rgb * (rim * rim * 0.5 + smoothstep(0.75, 1.0, gleam) * 0.12), 1.0);
}
