in vec2 vCorner;
in vec4 vColor;
in vec4 vShape;
in vec2 vPicture;
out vec4 pixel;
uniform sampler2D uAtlas;

// Premultiplied: with its opacity taken out a colour only adds light, so both kinds share one draw.
void main()
{
    if (vShape.z > 0.5)
    {
        vec4 color = texture(uAtlas, vPicture) * vec4(vColor.rgb * vColor.a, vColor.a);
        pixel = vec4(color.rgb, color.a * (1.0 - vShape.x));
        return;
    }

    float inside = 1.0 - dot(vCorner, vCorner);
    if (inside <= 0.0)
        discard;

    float alpha = mix(inside * inside, min(inside * 6.0, 1.0), vShape.y) * vColor.a;
    if (vShape.w > 0.0)
        alpha *= smoothstep(vShape.w - 0.03, vShape.w + 0.03, length(vCorner));
    pixel = vec4(vColor.rgb * alpha, alpha * (1.0 - vShape.x));
}
