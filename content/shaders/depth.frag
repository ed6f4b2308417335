// Black wherever a thing is: for the shadow map and for masks.
#include "cuts.glsl"
in vec3 worldPosition;
in vec3 worldNormal;
in vec2 uv;
in vec4 tint;
uniform sampler2D _BaseMap;
out vec4 result;

void main()
{
#ifdef CUTS
    if (_BRK_FAKE_SHADOWS <= 0.0)
        cut(texture(_BaseMap, uv).a, worldPosition);
#endif
    result = vec4(0.0, 0.0, 0.0, 1.0);
}
