// A body made of light, through which lines run upwards.
#include "surface.glsl"
uniform vec4 _LightColor = vec4(0.5, 0.85, 1.0, 1.0);
out vec4 result;

void main()
{
    vec3 base = hueShifted(baseColor().rgb);
    vec3 normal = normalize(worldNormal);
    float bright = 0.35 + 0.65 * dot(base, vec3(0.3, 0.59, 0.11)) + 0.25 * normal.y;
    float lines = 0.95 + 0.05 * sin(worldPosition.y * 140.0 - _BrkTime * 5.0);
    float rim = rimOf(normal);
    result = vec4(mix(_LightColor.rgb * bright, base, 0.85) * lines + _LightColor.rgb * rim * rim * 0.5, 1.0);
}
