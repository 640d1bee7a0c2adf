// From the drawn world to the screen: smoothing, bloom, grading.
in vec2 vAt;
out vec4 pixel;
uniform sampler2D uPicture;
uniform sampler2D uBloom;
uniform vec2 uStep;
#include grade.glsl
#ifdef BLUR
uniform sampler2D uBlurred;
uniform float uBlur;
#endif

#ifdef SMOOTH
float luma(vec2 offset)
{
    return dot(texture(uPicture, vAt + offset * uStep).rgb, vec3(0.299, 0.587, 0.114));
}

// Blurs along edges only, where stairs show.
vec4 sampled()
{
    vec4 middle = texture(uPicture, vAt);
    float m = dot(middle.rgb, vec3(0.299, 0.587, 0.114));
    float a = luma(vec2(-0.5, -0.5));
    float b = luma(vec2(0.5, -0.5));
    float c = luma(vec2(-0.5, 0.5));
    float d = luma(vec2(0.5, 0.5));
    float low = min(m, min(min(a, b), min(c, d)));
    float high = max(m, max(max(a, b), max(c, d)));
    if (high - low <= max(0.03, high * 0.09))
        return middle;

    vec2 along = vec2(-((a + b) - (c + d)), (a + c) - (b + d));
    along /= min(abs(along.x), abs(along.y)) + max((a + b + c + d) * 0.03, 0.008);
    along = clamp(along, -6.0, 6.0) * uStep;
    vec4 near = 0.5 * (texture(uPicture, vAt - along * 0.1667) + texture(uPicture, vAt + along * 0.1667));
    vec4 wide = near * 0.5 + 0.25 * (texture(uPicture, vAt - along * 0.5) + texture(uPicture, vAt + along * 0.5));
    float l = dot(wide.rgb, vec3(0.299, 0.587, 0.114));
    return l < low || l > high ? near : wide;
}
#elif defined(SHRINK)
vec4 sampled()
{
    vec2 side = uStep * 0.5;
    return 0.25 * (texture(uPicture, vAt + side) + texture(uPicture, vAt - side)
        + texture(uPicture, vAt + vec2(side.x, -side.y)) + texture(uPicture, vAt + vec2(-side.x, side.y)));
}
#else
vec4 sampled()
{
    return texture(uPicture, vAt);
}
#endif

void main()
{
    vec4 drawn = sampled();
    vec3 color = drawn.rgb;
#ifdef BLUR
    color = mix(color, texture(uBlurred, vAt).rgb, uBlur);
#endif
#ifdef BLOOM
    color = sqrt(color * color + texture(uBloom, vAt).rgb * 0.9);
#endif
#ifdef COVERAGE
    color = graded(color, vec2(0.0));
    pixel = vec4(min(color, drawn.aaa), drawn.a);
#else
    color = graded(color, vAt - 0.5);
    // A trace of noise keeps dark gradients from showing bands.
    color += (fract(52.98 * fract(dot(gl_FragCoord.xy, vec2(0.0671, 0.00584)))) - 0.5) / 255.0;
    pixel = vec4(color, 1.0);
#endif
}
