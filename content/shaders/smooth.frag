// Smooths the steps of edges, and mixes what is thinned out with what is behind it. Corners get their shade, and what shines its glow.
in vec2 uv;
uniform sampler2D _Source;
uniform vec4 _Source_TexelSize;
uniform sampler2D _Corners;             // alpha: how open a place is to the sky, at half the size
uniform float _BloomIntensity = 0.7;
uniform sampler2D _Glow;                // at a quarter of the size
uniform vec4 _SunColor;
out vec4 result;

vec4 at(vec2 texels) { return textureLod(_Source, uv + texels * _Source_TexelSize.xy, 0.0); }

float brightness(vec3 color) { return dot(color, vec3(0.4, 0.45, 0.15)); }

// Finds the direction in which the brightness doesn't change, and blurs along it.
vec3 smoothEdge()
{
    vec3 middle = at(vec2(0.0)).rgb;
    vec4 corners = vec4(brightness(at(vec2(-0.5, -0.5)).rgb), brightness(at(vec2(0.5, -0.5)).rgb),
        brightness(at(vec2(-0.5, 0.5)).rgb), brightness(at(vec2(0.5, 0.5)).rgb));
    float least = min(brightness(middle), min(min(corners.x, corners.y), min(corners.z, corners.w)));
    float most = max(brightness(middle), max(max(corners.x, corners.y), max(corners.z, corners.w)));
    vec2 along = vec2(corners.z + corners.w - corners.x - corners.y, corners.x + corners.z - corners.y - corners.w);
    along /= length(along) + 0.0001;
    vec2 far = clamp(along / (min(abs(along.x), abs(along.y)) * 4.0 + 0.001), -2.0, 2.0) * 1.5;
    vec3 narrow = (at(along * 0.5).rgb + at(along * -0.5).rgb) * 0.5;
    vec3 wide = narrow * 0.5 + (at(far).rgb + at(-far).rgb) * 0.25;
    vec3 smoothed = brightness(wide) < least || brightness(wide) > most ? narrow : wide;
    return mix(middle, smoothed, smoothstep(0.015, 0.04, most - least));
}

// Whether one of four by four pixels, after which the pattern repeats, may be of something thin. Each look sees four.
bool isNearThin()
{
    return min(min(at(vec2(-0.5, -0.5)).a, at(vec2(1.5, -0.5)).a), min(at(vec2(-0.5, 1.5)).a, at(vec2(1.5, 1.5)).a)) < 0.998;
}

// What is thin gets the mean of its pixels around here, and covers what shows between them by their share.
vec3 mixThin()
{
    vec4 thin = vec4(0.0);
    vec4 behind = vec4(0.0);
    for (int i = 0; i < 25; i++)
    {
        ivec2 way = ivec2(i % 5, i / 5) - 2;
        vec4 seen = texelFetch(_Source, clamp(ivec2(gl_FragCoord.xy) + way, ivec2(0), textureSize(_Source, 0) - 1), 0);
        if (seen.a > 0.88 && seen.a < 0.998)
            thin += vec4(seen.rgb, 1.0) * (abs(way.x) == 2 ? 0.5 : 1.0) * (abs(way.y) == 2 ? 0.5 : 1.0);
        else
            behind += vec4(seen.rgb, 1.0) * exp2(-float(way.x * way.x + way.y * way.y));
    }
    if (thin.a == 0.0)
        return smoothEdge();
    return behind.a == 0.0 ? thin.rgb / thin.a : mix(behind.rgb / behind.a, thin.rgb / thin.a, thin.a / 16.0);
}

void main()
{
    vec3 color = isNearThin() ? mixThin() : smoothEdge();
    // Its grain repeats after four texels. Four looks at where texels meet even it out.
    vec2 size = vec2(textureSize(_Corners, 0));
    vec2 meet = floor(uv * size);
    float open = 0.25 * (texture(_Corners, (meet + vec2(-1.0, -1.0)) / size).a + texture(_Corners, (meet + vec2(1.0, -1.0)) / size).a
        + texture(_Corners, (meet + vec2(-1.0, 1.0)) / size).a + texture(_Corners, (meet + vec2(1.0, 1.0)) / size).a);
    color *= mix(vec3(0.30, 0.26, 0.36), vec3(1.0), open);
    vec3 glow = texture(_Glow, uv).rgb * _BloomIntensity;
    result = vec4(color + glow * (1.0 - color), 1.0);
}
