// A building that isn't there yet: in the colour that says whether it may stand there, with enough of its own that one sees what it will be.
#include "surface.glsl"
out vec4 result;

void main()
{
    vec3 own = tint.rgb * texture(_BaseMap, uv).rgb;
    vec3 normal = normalize(worldNormal);
    // By its own light, so that it is as plain by night.
    float facing = 0.95 + 0.25 * normal.y + 0.15 * normal.x;
    float rim = rimOf(normal);
    vec3 color = mix(_BaseColor.rgb * (0.2 + 1.1 * dot(own, vec3(0.3, 0.59, 0.11))), own, 0.45) * facing + _BaseColor.rgb * rim * rim * 0.3;
    result = vec4(fogged(color, worldPosition), 1.0);
}
