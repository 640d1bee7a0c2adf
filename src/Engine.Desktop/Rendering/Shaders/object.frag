#ifdef FADED
flat in float vVisible;

// Four pixels, none beside the one before it: 0, 3/4, 1/2, 1/4.
float spread(vec2 pixel)
{
    pixel = floor(mod(pixel, 2.0));
    return fract(pixel.x * 0.5 + pixel.y * 0.75);
}

// A regular pattern of holes: fades without sorting and without a second pass.
void fade()
{
#ifdef PIXEL_LIGHT
    // The picture is smoothed afterwards, which turns holes of one size into an even veil. With more than these four
    // degrees some holes would stay visible as dots.
    float threshold = spread(gl_FragCoord.xy) + 0.125;
#else
    float threshold = (spread(gl_FragCoord.xy) + spread(gl_FragCoord.xy * 0.5) * 0.25) * 0.94 + 0.03;
#endif
    if (vVisible < threshold)
        discard;
}
#endif

#ifdef SURFACE
in vec3 vLocal;
uniform vec4 uTintAll;      // multiplies the colour; opacity
uniform vec4 uEmission;     // light of its own, how far it glows
uniform vec4 uDissolve;     // progress, pattern size, edge width
uniform vec3 uDissolveEdge;
uniform vec4 uFlow;         // offset of the pattern, its size, its strength
uniform vec3 uFlowColor;

float noise(vec3 point)
{
    vec3 cell = floor(point);
    vec3 part = fract(point);
    part = part * part * (3.0 - 2.0 * part);
    vec2 step = vec2(0.0, 1.0);
#define CORNER(offset) fract(sin(dot(cell + offset, vec3(127.1, 311.7, 74.7))) * 43758.5453)
    float low = mix(mix(CORNER(step.xxx), CORNER(step.yxx), part.x), mix(CORNER(step.xyx), CORNER(step.yyx), part.x), part.y);
    float high = mix(mix(CORNER(step.xxy), CORNER(step.yxy), part.x), mix(CORNER(step.xyy), CORNER(step.yyy), part.x), part.y);
    return mix(low, high, part.z);
}

// Discards points that have dissolved already. Returns how close this point is to the burning edge.
float dissolve()
{
    if (uDissolve.x <= 0.0)
        return 0.0;

    float pattern = noise(vLocal * uDissolve.y) * 0.75 + noise(vLocal * uDissolve.y * 2.7) * 0.25;
    float left = pattern - uDissolve.x * (1.0 + uDissolve.z);
    if (left < -uDissolve.z)
        discard;
    return clamp(1.0 - (left + uDissolve.z) / max(uDissolve.z, 1e-3), 0.0, 1.0);
}

vec3 flow()
{
    if (uFlow.w <= 0.0)
        return vec3(0.0);

    vec3 at = vLocal * uFlow.z + vec3(uFlow.x, 0.0, uFlow.y);
    float wave = 1.0 - abs(noise(at) * 2.0 - 1.0);
    return uFlowColor * (wave * wave * wave * uFlow.w);
}
#endif

#ifdef DEPTH_ONLY
void main()
{
#ifdef FADED
    fade();
#endif
#ifdef SURFACE
    dissolve();
#endif
}
#else
out vec4 pixel;

#ifdef COVERAGE
#define ALPHA(glow) 1.0
#else
#define ALPHA(glow) (glow)
#endif

#ifdef OUTLINE
uniform vec3 uOutlineColor;

void main()
{
    pixel = vec4(uOutlineColor, ALPHA(0.0));
}
#else
in vec4 vColor;

#ifdef PIXEL_LIGHT
#include light.glsl
in vec3 vPosition;
in vec3 vNormal;
in vec3 vMaterial;

#ifdef SHADOW
in vec3 vShadow;
uniform sampler2D uShadowMap;
uniform float uShadowSize;

// Reads sixteen places. The outer ones count by how far the point reaches into them, so the edge is soft without steps.
float sunShadow()
{
    if (any(greaterThan(abs(vShadow - 0.5), vec3(0.498))))
        return 1.0;

    vec2 texel = vShadow.xy * uShadowSize - 0.5;
    vec2 part = fract(texel);
    vec2 base = (floor(texel) + 0.5) / uShadowSize;
    float depth = vShadow.z - 0.0012;
    vec4 weightX = vec4(1.0 - part.x, 1.0, 1.0, part.x);
    vec4 weightY = vec4(1.0 - part.y, 1.0, 1.0, part.y);
    float light = 0.0;
    for (int y = 0; y < 4; y++)
    {
        for (int x = 0; x < 4; x++)
        {
            vec2 at = base + vec2(x - 1, y - 1) / uShadowSize;
            light += weightX[x] * weightY[y] * step(depth, textureLod(uShadowMap, at, 0.0).r);
        }
    }
    return light / 9.0;
}
#endif

vec4 shade()
{
    Material material = Material(vColor.rgb, vMaterial.x, vColor.a, vMaterial.y, vMaterial.z);
    float sun = 1.0;
#ifdef SHADOW
    sun = sunShadow();
#endif
#ifdef SURFACE
    material.color *= uTintAll.rgb;
#endif
    vec3 color = lit(vPosition, normalize(vNormal), material, sun);
#ifdef SURFACE
    color += uEmission.rgb + flow();
#endif
    return vec4(tone(color), material.glow);
}
#else
vec4 shade()
{
#ifdef SURFACE
    return vColor + vec4(flow(), 0.0);
#else
    return vColor;
#endif
}
#endif

#ifdef OUTLOOK
in vec3 vOutlook;
uniform sampler2D uOutlookPicture;
#endif

void main()
{
#ifdef FADED
    fade();
#endif
#ifdef SURFACE
    float edge = dissolve();
    vec4 color = shade();
#ifdef OUTLOOK
    color = vec4(texture(uOutlookPicture, vOutlook.xy / vOutlook.z * 0.5 + 0.5).rgb, 0.0);
#endif
    color.rgb = mix(color.rgb, uDissolveEdge, edge);
    color.a = max(color.a, max(edge, uEmission.a));
#ifdef BLENDED
    pixel = vec4(color.rgb * uTintAll.a, uTintAll.a);
#else
    pixel = vec4(color.rgb, ALPHA(color.a));
#endif
#else
    vec4 color = shade();
    pixel = vec4(color.rgb, ALPHA(color.a));
#endif
}
#endif
#endif
