// The world map's land: the colours of its mesh, and the shade of the clouds above it, which were drawn into a picture of their own.
#include "surface.glsl"
uniform sampler2D _GlobalMapMask;
uniform mat4 _GlobalMapFogMatrix;       // from the world to that picture
out vec4 result;

void main()
{
    // What the camera sees through the edge of a cloud lies in its haze.
    vec4 place = _GlobalMapFogMatrix * vec4(worldPosition, 1.0);
    vec2 at = place.xy / max(place.w, 0.001);
    const vec2 wide = vec2(0.012, 0.02);
    float haze = 0.5 * step(0.01, texture(_GlobalMapMask, at + wide).g) + 0.5 * step(0.01, texture(_GlobalMapMask, at - wide).g);

    vec3 light = surfaceLight(baseColor(), normalize(worldNormal));
    light = mix(light, vec3(dot(light, vec3(0.35))) + _SkyLight.rgb * 0.3, haze * 0.7);
    result = vec4(fogged(toScreen(light), worldPosition), 1.0);
}
