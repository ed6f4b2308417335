// Tufts that lie on the world map's land. Of their texture, red is brightness and alpha the outline.
#include "surface.glsl"
out vec4 result;

void main()
{
    vec4 tuft = texture(_BaseMap, uv);
    if (tuft.a < 0.5)
        discard;
    vec4 base = vec4(tint.rgb * (0.7 + 0.5 * tuft.r), 1.0);
    result = vec4(fogged(toScreen(shade(toLight(base.rgb), worldPosition, normalize(worldNormal))), worldPosition), 1.0);
}
