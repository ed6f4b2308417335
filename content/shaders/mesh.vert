// Places the corners of a mesh: SKINNED ones by their bones, others by the instance's place. Matrices come as three rows.
layout(location = 0) in vec3 inPosition;
layout(location = 1) in vec2 inUv;
layout(location = 2) in vec3 inNormal;
layout(location = 3) in vec4 inColor;

#ifdef SKINNED
layout(location = 6) in vec4 inSkin;    // two bones and their weights, which add up to 255
uniform vec4 _Bones[288];
#else
uniform vec4 _Places[384];
#endif

uniform mat4 _WorldToClip;
uniform vec4 _BaseMap_ST = vec4(1.0, 1.0, 0.0, 0.0);
uniform float _DepthPull;               // metres by which it counts as nearer to the camera

out vec3 worldPosition;
out vec3 worldNormal;
out vec2 uv;
out vec4 tint;

#ifdef PLAIN
#include "plain.glsl"
#else
uniform vec4 _Eye;
uniform float _BrkTime;
#endif

#ifdef SWAYS
layout(location = 4) in vec2 inSecondUv;
uniform float _Cards;                   // 1: one mesh holds many plants, and the second coordinates tell how high on its own a corner is
#include "sway.glsl"
#endif

#ifdef GROUND_MARK
#include "heights.glsl"
#endif

void main()
{
    vec4 local = vec4(inPosition, 1.0);
#ifdef SKINNED
    int first = int(inSkin.x) * 3;
    int second = int(inSkin.y) * 3;
    vec2 weights = inSkin.zw / 255.0;
    vec4 row0 = _Bones[first] * weights.x + _Bones[second] * weights.y;
    vec4 row1 = _Bones[first + 1] * weights.x + _Bones[second + 1] * weights.y;
    vec4 row2 = _Bones[first + 2] * weights.x + _Bones[second + 2] * weights.y;
#else
    vec4 row0 = _Places[gl_InstanceID * 3];
    vec4 row1 = _Places[gl_InstanceID * 3 + 1];
    vec4 row2 = _Places[gl_InstanceID * 3 + 2];
#endif
    worldPosition = vec3(dot(row0, local), dot(row1, local), dot(row2, local));
    worldNormal = vec3(dot(row0.xyz, inNormal), dot(row1.xyz, inNormal), dot(row2.xyz, inNormal));
#ifdef SWAYS
    vec3 root = mix(vec3(row0.w, row1.w, row2.w), worldPosition, _Cards);
    worldPosition += sway(worldPosition, root, mix(max(inPosition.y, 0.0), inSecondUv.y * 0.5, _Cards));
#endif
#ifdef PLAIN
    lightPlainly(worldPosition, normalize(worldNormal), inColor);
#endif
#ifdef GROUND_MARK
    // It lies on the water, too. Over a bridge it stays at that one's height, and climbs the banks on both sides.
    const float waterline = -0.7;
    float below = max(groundHeight(vec2(row0.w, row2.w)), waterline);
    float lowest = row1.w > below + 0.5 ? row1.w - 0.15 : waterline;
    worldPosition.y += max(groundHeight(worldPosition.xz), lowest) - max(below, lowest);
#endif
    uv = inUv * _BaseMap_ST.xy + _BaseMap_ST.zw;
    tint = inColor;
    vec3 toEye = _Eye.xyz - worldPosition;
    gl_Position = _WorldToClip * vec4(worldPosition + toEye * (_DepthPull * inversesqrt(dot(toEye, toEye) + 0.001)), 1.0);
}
