// An image that glows up and down. It may lie in an atlas: what is read stays within its own rectangle there.
in vec2 uv;
in vec4 tint;
uniform sampler2D _MainTex;
uniform float _BrkTime;
uniform vec4 _SpriteUVRect = vec4(0.0, 0.0, 1.0, 1.0);
uniform float _UVInsetTexels;
uniform float _RandomSeed;      // where in the pulse it begins, 0 to 1
uniform float _GlowStrength;
uniform float _GlowPeriod = 1.0;   // seconds
out vec4 result;
void main()
{
    vec2 inset = _UVInsetTexels / vec2(textureSize(_MainTex, 0));
    vec4 color = texture(_MainTex, clamp(uv, _SpriteUVRect.xy + inset, _SpriteUVRect.zw - inset)) * tint;
    color.rgb *= 1.0 + _GlowStrength * (0.5 + 0.5 * sin((_BrkTime / _GlowPeriod + _RandomSeed) * 6.2831853));
    result = color;
}
