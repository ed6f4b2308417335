// A whirl on a disc whose picture coordinates run from 0 to 1. Its middle shows what a portal camera sees, if there is one.
#include "light.glsl"
#include "cuts.glsl"
in vec3 worldPosition;
in vec3 worldNormal;
in vec2 uv;
in vec4 tint;
uniform vec4 _BaseColor = vec4(0.4, 0.8, 1.0, 1.0);
uniform vec4 _Background_Color = vec4(0.08, 0.06, 0.22, 1.0);
uniform sampler2D _BaseMap;
uniform float _Window;                  // 1: the map holds the view through the portal
uniform float _Fade = 1.0;
out vec4 result;

void main()
{
    vec2 place = uv * 2.0 - 1.0;
    float far = length(place);
    float arms = sin(atan(place.y, place.x) * 3.0 + far * 9.0 + _BrkTime * 3.0);
    vec3 depth = mix(_Background_Color.rgb, texture(_BaseMap, gl_FragCoord.xy / _PictureSize.xy).rgb, _Window);
    vec3 color = mix(depth, _BaseColor.rgb, clamp(far * far * 0.7 + smoothstep(0.2, 0.3, arms) * far * 0.6, 0.0, 1.0));
    color = mix(color, vec3(1.0), smoothstep(0.84, 0.92, far + arms * 0.025) * 0.7);
    result = vec4(color, smoothstep(0.97, 0.94, far + arms * 0.025) * _Fade * leavesLeft(worldPosition, _Eye.xyz, _BrkTime));
}
