// Smooths the steps of edges: finds the direction in which the brightness doesn't change, and blurs along it. Corners get their shade.
in vec2 uv;
uniform sampler2D _Source;
uniform vec4 _Source_TexelSize;
uniform sampler2D _Corners;             // alpha: how open a place is to the sky, at half the size
uniform float _BloomIntensity = 0.7;
uniform sampler2D _Glow;                // at a quarter of the size
uniform vec4 _SunColor;
out vec4 result;

vec3 at(vec2 texels) { return textureLod(_Source, uv + texels * _Source_TexelSize.xy, 0.0).rgb; }

float brightness(vec3 color) { return dot(color, vec3(0.4, 0.45, 0.15)); }

void main()
{
    vec3 middle = at(vec2(0.0));
    vec4 corners = vec4(brightness(at(vec2(-0.5, -0.5))), brightness(at(vec2(0.5, -0.5))),
        brightness(at(vec2(-0.5, 0.5))), brightness(at(vec2(0.5, 0.5))));
    float least = min(brightness(middle), min(min(corners.x, corners.y), min(corners.z, corners.w)));
    float most = max(brightness(middle), max(max(corners.x, corners.y), max(corners.z, corners.w)));
    vec2 along = vec2(corners.z + corners.w - corners.x - corners.y, corners.x + corners.z - corners.y - corners.w);
    along /= length(along) + 0.0001;
    vec2 far = clamp(along / (min(abs(along.x), abs(along.y)) * 4.0 + 0.001), -2.0, 2.0) * 1.5;
    vec3 narrow = (at(along * 0.5) + at(along * -0.5)) * 0.5;
    vec3 wide = narrow * 0.5 + (at(far) + at(-far)) * 0.25;
    vec3 smoothed = brightness(wide) < least || brightness(wide) > most ? narrow : wide;
    vec3 color = mix(middle, smoothed, smoothstep(0.015, 0.04, most - least));
    // Its grain repeats after four texels. Four looks at where texels meet even it out.
    vec2 size = vec2(textureSize(_Corners, 0));
    vec2 meet = floor(uv * size);
    float open = 0.25 * (texture(_Corners, (meet + vec2(-1.0, -1.0)) / size).a + texture(_Corners, (meet + vec2(1.0, -1.0)) / size).a
        + texture(_Corners, (meet + vec2(-1.0, 1.0)) / size).a + texture(_Corners, (meet + vec2(1.0, 1.0)) / size).a);
    color *= mix(vec3(0.30, 0.26, 0.36), vec3(1.0), open);
    vec3 glow = texture(_Glow, uv).rgb * _BloomIntensity;
    result = vec4(color + glow * (1.0 - color), 1.0);
}
