in vec2 vAt;
out vec4 pixel;
uniform sampler2D uPicture;

void main()
{
    pixel = vec4(texture(uPicture, vAt).rgb, 1.0);
}
