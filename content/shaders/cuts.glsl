// Pixels that are left out: by the picture's alpha, by a dissolve, and of leaves that would hide the player.
uniform float _Glows;                   // 1 where the picture's alpha tells its smoothing what shines, and what is thinned out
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

bool isThin = false;                    // other pixels of the same surface are left out, or soon will be

#ifdef CUTS
// Keeps that share of the pixels, in a pattern that repeats after four. The picture's smoothing makes an even veil of them.
void thinOut(float left)
{
    ivec2 place = ivec2(gl_FragCoord.xy);
    ivec2 bits = ivec2(place.x ^ place.y, place.y);
    ivec2 order = (bits & 1) * 4 + (bits >> 1 & 1);
    if (left * 16.0 < float(order.x * 2 + order.y) + 0.5)
        discard;
    isThin = left < 1.0;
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
        thinOut(1.0 - gone);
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

// How much is left of leaves, 0 to 1.
float leavesLeft(vec3 position, vec3 eye, float time)
{
#ifdef CUTS
    if (_SeeThrough * _LeavesSeeThroughRadiusNearCamera > 0.0)
    {
        vec2 place = (position.xz + position.y) * _LeavesSeeThroughNoiseScale * 0.3 + time * _LeavesSeeThroughNoiseScrollSpeed;
        float ragged = (texture(_LeavesSeeThroughNoise, place).r - 0.5) * _LeavesSeeThroughNoiseStrength * 2.0;
        return smoothstep(0.35, 1.0, awayFromView(position, eye, _LeavesSeeThroughPlayerPosition.xyz, 1.5 * _SeeThrough, ragged));
    }
#endif
    return 1.0;
}

void cutLeaves(vec3 position, vec3 eye, float time)
{
#ifdef CUTS
    thinOut(leavesLeft(position, eye, time));
#endif
}
