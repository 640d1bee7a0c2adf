// Everything that lights a point. Low quality calls it for each corner of a triangle, the others for each pixel.
// Positions are world units with x mirrored, because the engine is left-handed and this space is not.
uniform vec3 uCamera;
uniform vec3 uFocus;
uniform vec3 uSunDirection, uSunColor, uSky, uGround, uRim;
uniform vec3 uFogColor;
uniform vec4 uFog;            // start, 1 / length; the same upwards
uniform vec4 uGridArea;       // origin x, z, 1 / size
uniform float uFloor;
uniform vec4 uLights[LIGHTS]; // position, 1 / range
uniform vec4 uLightColors[LIGHTS];
uniform sampler2D uGridLight;
uniform sampler2D uGridDirection;

struct Material
{
    vec3 color;   // linear
    float gloss;
    float glow;
    float flash;
    float rim;
};

vec3 fixedLight(vec4 grid, vec3 direction, vec3 normal, float shade, float height)
{
    vec3 light = grid.rgb * grid.rgb * 6.0;
    float facing = max(dot(normal, direction) * 0.75 + 0.3, 0.0);
    return light * facing * mix(shade, 1.0, 0.35) / (1.0 + max(height - 2.3, 0.0) * 0.27);
}

vec3 movingLight(vec3 position, vec3 normal)
{
    vec3 light = vec3(0.0);
    for (int i = 0; i < LIGHTS; i++)
    {
        vec3 way = uLights[i].xyz - position;
        float distance = length(way) + 1e-4;
        float near = max(1.0 - distance * uLights[i].w, 0.0);
        // The limit keeps a figure that carries a lamp from being brighter than the things around it.
        light += uLightColors[i].rgb * (min(near * near, 0.55) * max(dot(normal, way / distance) * 0.7 + 0.3, 0.0));
    }
    return light;
}

float sparkle(vec3 normal, vec3 view)
{
    float s = max(dot(normal, normalize(view + uSunDirection)), 0.0);
    s *= s; s *= s; s *= s;
    s *= s; s *= s; s *= s;
    return s;
}

vec3 inFog(vec3 color, vec3 position, float glow)
{
    float far = clamp((distance(position.xz, uFocus.xz) - uFog.x) * uFog.y, 0.0, 1.0);
    far = 1.0 - (1.0 - far) * (1.0 - far);
    far = max(far, clamp((position.y - uFog.z) * uFog.w, 0.0, 1.0));
    return mix(color, uFogColor, far * (1.0 - min(glow, 1.0) * 0.6));
}

vec3 lit(vec3 position, vec3 normal, Material material, float sunShadow)
{
    vec2 cell = (position.xz - uGridArea.xy) * uGridArea.zw;
    vec4 grid = textureLod(uGridLight, cell, 0.0);
    vec3 direction = (textureLod(uGridDirection, cell, 0.0).xyz * 2.0 - 1.0) * vec3(-1.0, 1.0, 1.0);
    float height = position.y - uFloor;
    float shade = mix(grid.a, 1.0, clamp(height * 0.67 + 0.12, 0.0, 1.0));

    vec3 light = mix(uGround, uSky, normal.y * 0.5 + 0.5) * shade;
    light += uSunColor * (max(dot(normal, uSunDirection) * 0.8 + 0.2, 0.0) * sunShadow * mix(shade, 1.0, 0.5));
    light += fixedLight(grid, direction, normal, shade, height);
    light += movingLight(position, normal);

    vec3 color = material.color * light;
    vec3 view = normalize(uCamera - position);
    if (material.gloss > 0.0)
        color += material.gloss * sparkle(normal, view) * (dot(uSunColor, vec3(0.5)) * sunShadow + grid.g * grid.g * 1.6);
    if (material.rim > 0.0)
    {
        float edge = 1.0 - max(dot(normal, view), 0.0);
        color += uRim * (edge * edge * edge * material.rim * (normal.y * 0.4 + 0.6));
    }
    color += material.color * material.glow * 1.35;
    color = mix(color, vec3(1.0, 0.9, 0.75), material.flash);
    return inFog(color, position, material.glow);
}

// Compresses the brightest channel and keeps the hue; only a third of the light may bleach.
vec3 tone(vec3 color)
{
    float brightest = max(max(color.r, color.g), max(color.b, 1e-4));
    float squeezed = min(brightest * (1.0 + brightest * 0.12) / (1.0 + brightest * 0.55), 1.0);
    vec3 bleached = color * (1.0 + color * 0.12) / (1.0 + color * 0.55);
    return sqrt(mix(color * (squeezed / brightest), min(bleached, 1.0), 0.35));
}
