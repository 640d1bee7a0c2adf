// How the finished picture leans: its colours, its contrast, its darker edges. Low quality calls it for each corner of a
// triangle, which leaves nothing to do for each pixel of the window.
uniform vec4 uGrade; // saturation, contrast, vignette, shade of the edges
uniform vec3 uLift;
uniform vec3 uEdge;

// The place in the picture is 0 in the middle and 0.5 at the edges.
vec3 graded(vec3 color, vec2 place)
{
    float gray = dot(color, vec3(0.3, 0.55, 0.15));
    color = mix(vec3(gray), color, uGrade.x);
    color = mix(color, color * color * (3.0 - 2.0 * color), uGrade.y);
    color += uLift * (1.0 - color) * (1.0 - gray);
    color *= 1.0 - dot(place, place) * uGrade.z;
    float edge = clamp(length(place * vec2(3.4, 1.92)) - 1.0, 0.0, 1.0);
    return mix(color, uEdge, edge * uGrade.w);
}
