/*
 * Adds six sliders for a Transform, three for its local scale and three for its local position.
 * InspectorFoldout creates the instance and calls FillComponent when it shows a Transform. The
 * local function Add ties a slider to one axis through a getter and a setter for the whole vector.
 */
namespace Orlith.TesterGUI;

/// <summary>
/// Moves and sizes an object by hand. The sliders reach round the place where it is when this is opened.
/// </summary>
[ComponentFoldout(typeof(Transform), overridable: true)]
public sealed class TransformComponentFoldout : IComponentFoldout
{
    private const float Reach = 2;

    public void FillComponent(ElementFactory factory, object component)
    {
        var transform = (Transform)component;
        for (var axis = 0; axis < 3; axis++)
        {
            // The range comes from the size at this moment: 1 gives 0.5 to 2.
            var size = transform.LocalScale[axis];
            Add("Scale", axis, size / 2, size * 2, () => transform.LocalScale, value => transform.LocalScale = value);
        }
        for (var axis = 0; axis < 3; axis++)
        {
            var place = transform.LocalPosition[axis];
            Add(
                "Pos",
                axis,
                place - Reach,
                place + Reach,
                () => transform.LocalPosition,
                value => transform.LocalPosition = value
            );
        }

        // The axis is a parameter so that each slider keeps its own. The variable of a for loop is
        // shared by the lambdas and would be 3 by the time a slider moves.
        void Add(string name, int axis, float low, float high, Func<Vector3> get, Action<Vector3> set) =>
            factory.AddSlider(
                $"{name} {"XYZ"[axis]}",
                low,
                high,
                get()[axis],
                value =>
                {
                    // Reads the vector anew, so that what other sliders have changed since the
                    // page was filled isn't undone.
                    var all = get();
                    all[axis] = value;
                    set(all);
                }
            );
    }
}
