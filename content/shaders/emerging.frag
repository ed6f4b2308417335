// What passes between two portals: nothing of it shows above the upper or below the lower one, in whose colour it sinks.
#include "surface.glsl"
uniform float _TopPortalHeight = 9999.0;
uniform float _BottomPortalHeight = -9999.0;
uniform vec4 _BottomPortalColor;
out vec4 result;

void main()
{
    float height = worldPosition.y - _BottomPortalHeight;
    if (height < 0.0 || worldPosition.y > _TopPortalHeight)
        discard;
    vec3 color = toScreen(surfaceLight(baseColor(), normalize(worldNormal)));
    result = vec4(fogged(mix(_BottomPortalColor.rgb, color, smoothstep(0.0, 0.5, height)), worldPosition), 1.0);
}
