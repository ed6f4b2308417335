// Streaks of dust or snow that blow along the z axis of the wind's space.
#include "light.glsl"
#include "heights.glsl"
in vec3 worldPosition;
in vec3 worldNormal;
in vec2 uv;
in vec4 tint;
uniform sampler2D _BaseMap;
uniform vec4 _BaseColor = vec4(1.0, 1.0, 1.0, 1.0);
uniform mat4 _WindMatrix = mat4(1.0);
uniform float _WaterPosition = -1000.0;     // there is less of it over ground that lies lower
out vec4 result;

void main()
{
    vec2 place = (_WindMatrix * vec4(worldPosition, 1.0)).xz;
    float streaks = texture(_BaseMap, vec2(place.x * 0.09, place.y * 0.022 - _BrkTime * 0.2)).r;
    float dry = 0.3 + 0.7 * smoothstep(-0.3, 0.1, groundHeight(worldPosition.xz) - _WaterPosition);
    vec3 color = _BaseColor.rgb * sqrt(min(_SkyLight.rgb + _SunColor.rgb * 0.75, 1.0));
    result = vec4(fogged(color, worldPosition), _BaseColor.a * smoothstep(0.42, 0.7, streaks) * dry);
}
