// A mesh that was laid on the ground along the sun's rays: the shadow of the lowest level, which costs no other pixel anything.
uniform float _FlatShadowOpacity;
out vec4 result;

void main() { result = vec4(0.03, 0.08, 0.2, _FlatShadowOpacity); }
