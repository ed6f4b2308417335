// Horizon in the colour of the fog, so that the far ground melts into it; above it the sky with sun and slow clouds.
in vec2 uv;
uniform mat4 _ClipToWorld;
uniform vec4 _Eye;
uniform vec4 _FogColor;
uniform vec4 _SkyColor = vec4(0.36, 0.62, 0.86, 1.0);
uniform vec4 _CloudColor = vec4(1.0, 0.985, 0.95, 1.0);
uniform float _CloudCover = 0.5;
uniform vec4 _SunDirection;
uniform vec4 _SunColor;
uniform float _BrkTime;
out vec4 result;

float hash(vec2 p) { return fract(sin(dot(p, vec2(127.1, 311.7))) * 43758.5453); }

float noise(vec2 p)
{
    vec2 i = floor(p), f = fract(p);
    f = f * f * (3.0 - 2.0 * f);
    return mix(mix(hash(i), hash(i + vec2(1.0, 0.0)), f.x), mix(hash(i + vec2(0.0, 1.0)), hash(i + vec2(1.0, 1.0)), f.x), f.y);
}

void main()
{
    vec4 far = _ClipToWorld * vec4(uv * 2.0 - 1.0, 1.0, 1.0);
    vec3 way = normalize(far.xyz / far.w - _Eye.xyz);
    float up = max(way.y, 0.0);
    vec3 color = mix(_FogColor.rgb, _SkyColor.rgb, 1.0 - pow(1.0 - up, 3.5));
    float toSun = max(dot(way, -_SunDirection.xyz), 0.0);
    float shine = clamp(max(_SunColor.r, _SunColor.g), 0.0, 1.0);
    color += vec3(1.0, 0.72, 0.40) * (pow(toSun, 8.0) * 0.16 + pow(toSun, 64.0) * 0.22) * shine;

    if (_CloudCover > 0.0 && way.y > 0.01)
    {
        vec2 p = way.xz / (way.y + 0.18) * 1.5 + _BrkTime * vec2(0.006, 0.002);
        float body = noise(p) * 0.55 + noise(p * 2.3 + 7.0) * 0.28 + noise(p * 5.1 + 3.0) * 0.17;
        float edge = 1.0 - _CloudCover;
        float cloud = smoothstep(edge, edge + 0.10, body) * smoothstep(0.01, 0.16, way.y);
        float belly = smoothstep(edge + 0.05, edge + 0.34, body);
        vec3 cloudColor = mix(_CloudColor.rgb, mix(_FogColor.rgb, _SkyColor.rgb, 0.25), belly * 0.55);
        color = mix(color, cloudColor, cloud * 0.85);
    }
    color = mix(color, vec3(1.0, 0.97, 0.88), smoothstep(0.9990, 0.9993, toSun) * shine);
    result = vec4(color, 1.0);
}
