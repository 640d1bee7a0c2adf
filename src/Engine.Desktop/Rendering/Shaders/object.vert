layout(location = 0) in vec3 aPosition;
layout(location = 1) in vec4 aNormal;
layout(location = 2) in vec4 aColor;
layout(location = 3) in vec4 aSurface; // tint, gloss, sway
layout(location = 4) in vec4 aJoints;  // two joints, weight of the first
layout(location = 5) in mat4 aObject;  // the last row carries tint, flash, glow and visibility

// Transparent things are drawn twice, first only their depth. If the second program rounded otherwise, holes would show.
invariant gl_Position;

uniform mat4 uViewProjection;
uniform float uTime;

#ifdef SKINNED
uniform mat4 uJoints[19];
#endif

#ifdef OUTLINE
#ifdef SKINNED
layout(location = 9) in vec3 aOutline;
#endif
uniform float uOutlineWidth;
uniform vec3 uMiddle;
uniform vec3 uEye;
uniform float uNearer;
#endif

#ifdef SURFACE
out vec3 vLocal;
#endif

#ifdef FADED
flat out float vVisible;
#endif

#ifdef OUTLOOK
uniform mat4 uOutlook;
out vec3 vOutlook;
#endif

#ifndef DEPTH_ONLY
#ifdef PIXEL_LIGHT
out vec3 vPosition;
out vec3 vNormal;
out vec4 vColor;
out vec3 vMaterial; // gloss, flash, rim
#ifdef SHADOW
uniform mat4 uShadowProjection;
out vec3 vShadow;
#endif
#else
#include light.glsl
#include grade.glsl
#ifdef SURFACE
uniform vec4 uTintAll;
uniform vec4 uEmission;
#endif
out vec4 vColor;
#endif
#endif

vec3 unpackTint(float rgb)
{
    return vec3(floor(rgb / 65536.0), floor(mod(rgb, 65536.0) / 256.0), mod(rgb, 256.0)) / 255.0;
}

void main()
{
    mat4 object = aObject;
    vec4 extra = vec4(object[0].w, object[1].w, object[2].w, object[3].w);
    object[0].w = 0.0;
    object[1].w = 0.0;
    object[2].w = 0.0;
    object[3].w = 1.0;

    vec4 position = vec4(aPosition, 1.0);
    vec3 normal = aNormal.xyz;
#ifdef SURFACE
    vLocal = aPosition;
#endif
#ifdef SKINNED
    float first = aJoints.z / 255.0;
    mat4 joint = uJoints[int(aJoints.x)] * first + uJoints[int(aJoints.y)] * (1.0 - first);
    position = vec4((joint * position).xyz, 1.0);
#ifdef OUTLINE
    normal = aOutline;
#endif
    normal = mat3(joint) * normal;
#endif

    vec4 world = object * position;
    normal = normalize(mat3(object) * normal);
#ifdef OUTLINE
#ifndef SKINNED
    // Hard edges have several normals. So the line grows away from the middle, which keeps it closed there.
    normal = normalize(mat3(object) * (aPosition - uMiddle));
#endif
    // From near, the line stays as thin as from above. In a close-up it vanishes: nobody overlooks a figure there.
    float depth = (uViewProjection * world).w;
    world.xyz += normal * uOutlineWidth * min(1.0, depth / 30.0) * smoothstep(17.0, 23.0, depth);
    // This moves the line nearer to the eye, but not within the picture.
    world.xyz += normalize(uEye - world.xyz) * uNearer;
#endif
    if (aSurface.z > 0.0)
    {
        float sway = aSurface.z * 0.2;
        world.x += sin(uTime * 1.7 + world.x * 0.5 + world.z * 0.3) * sway;
        world.z += cos(uTime * 1.3 + world.z * 0.55) * sway * 0.6;
    }
    gl_Position = uViewProjection * world;

#ifdef FADED
    vVisible = extra.w;
#endif
#ifdef OUTLOOK
    vOutlook = (uOutlook * world).xyw;
#endif
#ifndef DEPTH_ONLY
    vec3 color = aColor.rgb * mix(vec3(1.0), unpackTint(extra.x), aSurface.x);
    color *= color;
    float glow = aColor.a * extra.z;
#ifdef SKINNED
    float rim = 1.0;
#else
    float rim = 0.0;
#endif
#ifdef PIXEL_LIGHT
    vPosition = world.xyz;
    vNormal = normal;
    vColor = vec4(color, glow);
    vMaterial = vec3(aSurface.y, extra.y, rim);
#ifdef SHADOW
    // Moving the point out along its normal keeps surfaces from shading themselves.
    vShadow = (uShadowProjection * vec4(world.xyz + normal * 0.075, 1.0)).xyz * 0.5 + 0.5;
#endif
#else
#ifdef SURFACE
    color *= uTintAll.rgb;
#endif
    vColor = vec4(lit(world.xyz, normal, Material(color, aSurface.y, glow, extra.y, rim), 1.0), glow);
#ifdef SURFACE
    vColor.rgb += uEmission.rgb;
#endif
    vec2 place = clamp(gl_Position.xy / max(gl_Position.w, 0.1), -1.5, 1.5) * 0.5;
    vColor.rgb = graded(tone(vColor.rgb), place);
#endif
#endif
}
