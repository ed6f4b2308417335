in vec3 worldPosition;
in vec3 worldNormal;
in vec2 uv;
in vec4 tint;
uniform sampler2D _BaseMap;
uniform float _Cutoff;
void main()
{
#ifdef CUTS
    if (texture(_BaseMap, uv).a < _Cutoff)
        discard;
#endif
}
