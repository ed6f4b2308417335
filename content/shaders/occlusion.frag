// How open each place is to the sky: less in corners, between blades of grass, and where something stands on the ground.
in vec2 uv;
uniform sampler2D _SceneDepth;
uniform mat4 _ClipToWorld;
uniform vec4 _Eye;
uniform vec4 _PictureSize;
uniform vec4 _FogParam;                 // clear = distance * x + y
uniform float _Radius = 1.1;            // metres
uniform float _Strength = 3.2;
out vec4 result;

vec3 placeAt(vec2 at)
{
    // The depth holds for the middle of a texel.
    at = (floor(at * _PictureSize.xy - 0.25) + 0.5) / _PictureSize.xy;
    vec4 place = _ClipToWorld * vec4(vec3(at, textureLod(_SceneDepth, at, 0.0).r) * 2.0 - 1.0, 1.0);
    return place.xyz / place.w;
}

void main()
{
    if (textureLod(_SceneDepth, uv, 0.0).r >= 1.0)
    {
        result = vec4(1.0);
        return;
    }
    vec3 place = placeAt(uv);
    vec3 normal = normalize(cross(dFdx(place), dFdy(place)));
    float far = distance(place, _Eye.xyz);
    normal *= sign(dot(_Eye.xyz - place, normal));
    // How much of the picture a radius takes up here.
    vec4 upper = _ClipToWorld * vec4(uv.x * 2.0 - 1.0, uv.y * 2.0 - 0.9, textureLod(_SceneDepth, uv, 0.0).r * 2.0 - 1.0, 1.0);
    float reach = 0.05 * _Radius / max(distance(upper.xyz / upper.w, place), 0.0001);
    vec2 cell = mod(floor(gl_FragCoord.xy), 4.0);
    float turn = (mod(7.0 * (cell.x * 4.0 + cell.y), 16.0) + 0.5) / 16.0;
    float aspect = abs(dFdx(uv.x) / max(abs(dFdy(uv.y)), 0.00001));
    float closed = 0.0;
    for (int i = 0; i < 9; i++)
    {
        float part = (float(i) + turn) / 9.0;
        float angle = (float(i) * 2.0 + turn) * 2.513;
        vec3 way = placeAt(uv + vec2(cos(angle) * aspect, sin(angle)) * part * reach) - place;
        float near = max(1.0 - dot(way, way) / (_Radius * _Radius), 0.0);
        closed += near * near * max(dot(way, normal) - 0.0015 * far, 0.0) * inversesqrt(dot(way, way) + 0.0004);
    }
    float clear = clamp(far * _FogParam.x + _FogParam.y, 0.0, 1.0);
    result = vec4(1.0 - clamp(closed / 9.0 * _Strength, 0.0, 0.85) * clear);
}
