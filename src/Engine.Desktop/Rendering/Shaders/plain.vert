// Stands in for the object shader where that one does not compile: colour and a light from above, nothing else.
layout(location = 0) in vec3 aPosition;
layout(location = 1) in vec4 aNormal;
layout(location = 2) in vec4 aColor;
layout(location = 5) in mat4 aObject;
uniform mat4 uViewProjection;
out vec4 vColor;

void main()
{
    mat4 object = aObject;
    object[0].w = 0.0;
    object[1].w = 0.0;
    object[2].w = 0.0;
    object[3].w = 1.0;
    gl_Position = uViewProjection * object * vec4(aPosition, 1.0);
    vColor = vec4(aColor.rgb * (0.6 + 0.3 * normalize(mat3(object) * aNormal.xyz).y), 0.0);
}
