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
float luma(vec4 color)
{
    return dot(color.rgb, vec3(0.299, 0.587, 0.114));
}

float least(vec4 one)
{
    return min(min(one.x, one.y), min(one.z, one.w));
}

float most(vec4 one)
{
    return max(max(one.x, one.y), max(one.z, one.w));
}

// The mean of the four pixels round a corner.
vec4 square(vec2 at, float x, float y)
{
    return texture(uPicture, at + vec2(x, y) * uStep);
}

// Blurs only along edges, where stairs would show, and where a pattern of holes thins something out.
vec4 sampled()
{
#ifdef ENLARGED
    // This reads at whole pixels, because a pattern of holes looks like edges between them.
    vec2 at = (floor(vAt / uStep) + 0.5) * uStep;
#else
    vec2 at = vAt;
#endif
    vec4 middle = texture(uPicture, at);
    vec4 upperLeft = square(at, -0.5, -0.5);
    vec4 upperRight = square(at, 0.5, -0.5);
    vec4 lowerLeft = square(at, -0.5, 0.5);
    vec4 lowerRight = square(at, 0.5, 0.5);
    float m = luma(middle);
    float a = luma(upperLeft);
    float b = luma(upperRight);
    float c = luma(lowerLeft);
    float d = luma(lowerRight);
    vec4 squares = vec4(a, b, c, d);
    float low = min(m, least(squares));
    float high = max(m, most(squares));
#ifdef ENLARGED
    vec4 mean = 0.25 * (square(vAt, -0.5, -0.5) + square(vAt, 0.5, -0.5) + square(vAt, -0.5, 0.5) + square(vAt, 0.5, 0.5));
#else
    vec4 mean = 0.25 * (upperLeft + upperRight + lowerLeft + lowerRight);
#endif
    // This returns the mean, not the middle. Even if the ground behind a pattern of holes is equally bright, the holes
    // would show by their colour.
    if (high - low <= max(0.03, high * 0.09))
        return mean;

    // In a pattern of holes all squares are alike, though their pixels aren't. Without this, dots would lie over the player.
    vec4 farther = vec4(luma(square(at, -1.5, -1.5)), luma(square(at, 1.5, -1.5)), luma(square(at, -1.5, 1.5)), luma(square(at, 1.5, 1.5)));
    if (most(max(squares, farther)) - least(min(squares, farther)) < high - low)
        return mean;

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
    // The glow is added to the finished colour, not to the light. Otherwise dark things near bright ones would look milky.
    // Bright places get less of it, so that they keep their colour.
    float brightest = max(color.r, max(color.g, color.b));
    color += texture(uBloom, vAt).rgb * (1.6 * (1.0 - brightest));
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
