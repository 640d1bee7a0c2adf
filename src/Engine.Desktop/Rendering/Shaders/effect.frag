in vec2 vCorner;
in vec4 vColor;
in vec4 vShape;
in vec2 vPicture;
out vec4 pixel;
uniform sampler2D uAtlas;

// Colours are premultiplied. Without opacity a colour only adds light, so lights and paints share one draw.
vec4 blended(vec3 light, float opacity)
{
#ifdef SOFT
    // Grading and bloom follow, which would turn bright ground white. So the white part of a light covers half of it. The
    // coloured part only adds. If a warm glow covered cold things, it would turn them grey.
    float added = 0.5 * min(light.r, min(light.g, light.b));
#else
    float added = 0.0;
#endif
    return vec4(light, mix(opacity, added, vShape.x));
}

void main()
{
    if (vShape.z > 0.5)
    {
        vec4 color = texture(uAtlas, vPicture) * vec4(vColor.rgb * vColor.a, vColor.a);
        pixel = blended(color.rgb, color.a);
        return;
    }

    float inside = 1.0 - dot(vCorner, vCorner);
    if (inside <= 0.0)
        discard;

    float alpha = mix(inside * inside, min(inside * 6.0, 1.0), vShape.y) * vColor.a;
    if (vShape.w > 0.0)
        alpha *= smoothstep(vShape.w - 0.03, vShape.w + 0.03, length(vCorner));
    pixel = blended(vColor.rgb * alpha, alpha);
}
