// Pixels that are left out: by the picture's alpha, by a dissolve, and of leaves that would hide the player.
uniform float _Cutoff;
uniform float _Dissolve;                // 0 whole, 1 gone
uniform float _BRK_DISSOLVE = 1.0;
uniform float _BRK_FAKE_SHADOWS;        // 1 for a roof: it fades as a whole, and keeps its shadow
uniform float _NoiseDissolve;           // the same, for scenery
uniform float _NoiseDissolveScale = 6.0;
uniform vec4 _NoiseDissolveColor = vec4(1.0, 0.7, 0.3, 1.0);
uniform sampler2D _NoiseDissolveMask;
uniform float _SeeThrough;              // how wide it opens around the player: 1 for leaves
uniform vec4 _LeavesSeeThroughPlayerPosition;
uniform float _LeavesSeeThroughRadiusNearPlayer;    // of the tunnel at the player, in tenths of its length
uniform float _LeavesSeeThroughRadiusNearCamera;    // and at the camera
uniform sampler2D _LeavesSeeThroughNoise;
uniform float _LeavesSeeThroughNoiseScale = 0.5;
uniform float _LeavesSeeThroughNoiseScrollSpeed = 0.05;
uniform float _LeavesSeeThroughNoiseStrength = 0.1;

#ifdef CUTS
// Another threshold for each pixel: what is discarded below it fades evenly.
float grain()
{
    return fract(52.9829189 * fract(dot(floor(gl_FragCoord.xy), vec2(0.06711056, 0.00583715))));
}
#endif

// Discards what is gone, and tells how near the rest is to going: 1 at the burning edge.
float cut(float alpha, vec3 position)
{
#ifdef CUTS
    if (alpha < _Cutoff)
        discard;
    float gone = max(_Dissolve * _BRK_DISSOLVE, _NoiseDissolve);
    if (gone <= 0.0)
        return 0.0;
    if (_BRK_FAKE_SHADOWS > 0.0)
    {
        if (grain() < gone)
            discard;
        return 0.0;
    }
    vec3 place = position * _NoiseDissolveScale * 0.07;
    float noise = texture(_NoiseDissolveMask, place.xy + place.z * vec2(0.6, 0.37)).r + texture(_NoiseDissolveMask, place.zy + place.x * 0.45).g;
    float left = clamp((noise - 1.0) * 1.7 + 0.5, 0.02, 0.98) - gone;
    if (left < 0.0)
        discard;
    return 1.0 - smoothstep(0.0, 0.07, left);
#else
    return 0.0;
#endif
}

#ifdef CUTS
// How far a place is from the middle of the view of something: 0 there, 1 where leaves are whole again.
float awayFromView(vec3 position, vec3 eye, vec3 thing, float width, float ragged)
{
    vec3 sight = eye - thing;
    vec3 away = position - thing;
    float along = dot(away, sight) / dot(sight, sight);
    float radius = mix(_LeavesSeeThroughRadiusNearPlayer, _LeavesSeeThroughRadiusNearCamera, sqrt(clamp(along * 1.5, 0.0, 1.0))) * width;
    // A high crown right before the camera would fill the picture.
    radius *= 1.0 + 9.0 * smoothstep(0.35, 0.7, along);
    // A bush hides only what is right behind it, and a crown the ground around as well.
    radius = min(radius, 0.6 + 2.0 * max(away.y - 0.4, 0.0)) + ragged;
    return along > 0.0 && away.y > -0.3 ? distance(away, sight * along) / max(radius * length(sight) * 0.1, 0.001) : 1.0;
}
#endif

void cutLeaves(vec3 position, vec3 eye, float time)
{
#ifdef CUTS
    if (_SeeThrough * _LeavesSeeThroughRadiusNearCamera <= 0.0)
        return;
    vec2 place = (position.xz + position.y) * _LeavesSeeThroughNoiseScale * 0.3 + time * _LeavesSeeThroughNoiseScrollSpeed;
    float ragged = (texture(_LeavesSeeThroughNoise, place).r - 0.5) * _LeavesSeeThroughNoiseStrength * 2.0;
    float away = awayFromView(position, eye, _LeavesSeeThroughPlayerPosition.xyz, 1.5 * _SeeThrough, ragged);
    // Ever fewer pixels towards the middle make a soft edge.
    if (grain() > smoothstep(0.35, 1.0, away))
        discard;
#endif
}
