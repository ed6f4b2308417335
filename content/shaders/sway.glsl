// How plants move: in the wind, away from those who walk through them, and under the axe.
uniform float _Sway;                    // metres of movement for a metre of height
uniform vec4 _WindSettings = vec4(1.0, 1.0, 1.0, 0.0);          // of one material: factors of strength, speed and flutter
uniform vec4 _GlobalWindSettings = vec4(0.0, 0.0, 0.0, 1.0);    // y: how far the gusts have come, w: intensity
uniform sampler2D _Mur_GrassWindDir;    // gusts over the ground
uniform vec4 _GrassWind;                // where the wind blows, as strong as its gust
uniform vec4 _TimeFrequency = vec4(0.0, 0.0, 0.75, 0.0);        // x: a slow clock in radians, y: that of the bending in seconds, z: how much leaves flutter
uniform vec4 _WaveAndDistance = vec4(0.0, 1.0, 1.0, 40.0);      // x: the clock of grass, y: the size of its waves
uniform float _WaveSize = 0.05;
uniform float _WindJitterScale = 0.15;  // of grass
uniform float _BRK_WIND = 1.0;
uniform float _BRK_BENDING_BY_PLAYER;
uniform float _BendingTargetCount;
uniform vec4 _BendingTargetPositionArr[8];
uniform vec4 _ChopData;                 // xy: sway on the ground plane, zw: where the tree stands

vec3 sway(vec3 position, vec3 root, float height)
{
    // Grass stands on cards, and has a clock and a flutter of its own.
    float time = mix(_BrkTime, _WaveAndDistance.x * 40.0, _Cards) * _WindSettings.y;
    float phase = dot(root.xz, vec2(0.35, 0.27)) * mix(_WaveSize * 20.0, _WaveAndDistance.y, _Cards) + time * 1.3;
    float flutter = sin(time * 3.1 + dot(position, vec3(2.1, 1.3, 1.7))) * _WindSettings.z
        * mix(0.4 * _TimeFrequency.z, 2.0 * _WindJitterScale, _Cards);
    float gust = 0.4 + 0.6 * textureLod(_Mur_GrassWindDir, root.xz * 0.02 - _GlobalWindSettings.y * 0.05, 0.0).r;
    float reach = _BRK_WIND * _Sway * _WindSettings.x * height * (0.4 + 0.6 * abs(_GlobalWindSettings.w) * gust);
    vec3 moved = vec3(sin(phase) + flutter, 0.0, cos(phase * 0.83) * 0.6 + flutter) * reach;
    moved.xz += _GrassWind.xz * reach * 0.5 * (1.0 + sin(_TimeFrequency.x + root.x * 0.05));

    for (int i = 0; i < int(min(_BendingTargetCount, 8.0) * _BRK_BENDING_BY_PLAYER); i++)
    {
        vec3 away = position - _BendingTargetPositionArr[i].xyz;
        float far = length(away.xz);
        float push = (1.0 - smoothstep(0.3, 1.3, far)) * step(abs(away.y), 2.0) * min(height, 0.7);
        moved += vec3(away.x, -0.7 * far, away.z) / max(far, 0.05) * push;
    }
    moved.xz += _ChopData.xy * height * step(distance(root.xz, _ChopData.zw), 0.5);
    return moved;
}
