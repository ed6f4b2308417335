layout(location = 0) in vec2 inPosition;
layout(location = 1) in vec2 inUv;
layout(location = 3) in vec4 inColor;
uniform vec4 _ScreenSize;
out vec2 uv;
out vec4 tint;
void main()
{
    uv = inUv;
    tint = inColor;
    gl_Position = vec4(inPosition / _ScreenSize.xy * 2.0 - 1.0, 0.0, 1.0);
}
