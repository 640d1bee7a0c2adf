// Sparks, puffs, trails, lines, decals and world pictures: all quads of one batch.
layout(location = 0) in vec3 aPosition;
layout(location = 1) in vec4 aCorner;
layout(location = 2) in vec4 aColor;
layout(location = 3) in vec4 aShape;   // light added (1) or paint (0), hardness of the edge, 1 for a picture, hole
layout(location = 4) in vec2 aPicture; // place in the atlas

uniform mat4 uViewProjection;
out vec2 vCorner;
out vec4 vColor;
out vec4 vShape;
out vec2 vPicture;

#ifdef GRADED
#include grade.glsl
#endif

void main()
{
    vCorner = aCorner.xy;
    vColor = aColor;
    vShape = aShape;
    vPicture = aPicture;
    gl_Position = uViewProjection * vec4(aPosition, 1.0);
#ifdef GRADED
    vec2 place = clamp(gl_Position.xy / max(gl_Position.w, 0.1), -1.5, 1.5) * 0.5;
    vColor.rgb *= 1.0 - dot(place, place) * uGrade.z;
#endif
}
