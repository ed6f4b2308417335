// Horizon in the colour of the fog, so that the far ground melts into it; above it the sky with sun and slow clouds.
in vec2 uv;
uniform mat4 _ClipToWorld;
uniform vec4 _Eye;
uniform vec4 _FogColor;
uniform vec4 _SkyColor = vec4(0.36, 0.62, 0.86, 1.0);
uniform vec4 _CloudColor = vec4(1.0, 0.985, 0.95, 1.0);
uniform float _CloudCover = 0.44;
uniform vec4 _SunDirection;
uniform vec4 _SunColor;
uniform float _BrkTime;
uniform sampler2D _NoiseMap;
out vec4 result;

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
        vec2 p = way.xz / (way.y + 0.25) * 0.33 + _BrkTime * vec2(0.0008, 0.0003);
        float body = texture(_NoiseMap, p).r * 0.72 + texture(_NoiseMap, p * 4.7 + 0.37).g * 0.28;
        float edge = 1.0 - _CloudCover;
        float cloud = smoothstep(edge, edge + 0.05, body) * smoothstep(0.01, 0.16, way.y);
        float belly = smoothstep(edge + 0.03, edge + 0.2, body);
        vec3 cloudColor = mix(_CloudColor.rgb, mix(_FogColor.rgb, _SkyColor.rgb, 0.25), belly * 0.55);
        color = mix(color, cloudColor, cloud * 0.85);
    }
    color = mix(color, vec3(1.0, 0.97, 0.88), smoothstep(0.9990, 0.9993, toSun) * shine);
    result = vec4(color, 1.0);
}
