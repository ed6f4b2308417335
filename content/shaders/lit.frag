#include "surface.glsl"
uniform float _Fade = 1.0;
out vec4 result;

void main()
{
    vec4 base = baseColor();
    vec3 light = marked(surfaceLight(base, normalize(worldNormal)));
    result = vec4(fogged(toScreen(light), worldPosition), base.a * _Fade);
}
