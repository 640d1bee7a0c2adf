in vec2 vAt;
out vec4 pixel;
uniform sampler2D uPicture;
uniform vec2 uStep;

#ifdef BRIGHT
// Keeps the glowing parts, which the picture's alpha marks, and the very brightest of the others.
void main()
{
    vec3 sum = vec3(0.0);
    for (int y = -1; y <= 1; y += 2)
    {
        for (int x = -1; x <= 1; x += 2)
        {
            vec4 color = texture(uPicture, vAt + vec2(x, y) * uStep);
            float brightest = max(color.r, max(color.g, color.b));
            sum += color.rgb * color.rgb * max(color.a, smoothstep(0.9, 1.0, brightest) * 0.3);
        }
    }
    pixel = vec4(sum * 0.25, 1.0);
}
#else
void main()
{
    vec3 sum = texture(uPicture, vAt).rgb * 0.227;
    sum += (texture(uPicture, vAt + uStep * 1.385).rgb + texture(uPicture, vAt - uStep * 1.385).rgb) * 0.316;
    sum += (texture(uPicture, vAt + uStep * 3.23).rgb + texture(uPicture, vAt - uStep * 3.23).rgb) * 0.0703;
    pixel = vec4(sum, 1.0);
}
#endif
