namespace Engine;

/// <summary>A way from a state to another one of its layer.</summary>
internal sealed class AnimTransition(AnimCondition when, string to, float fade, bool toSelf)
{
    public AnimCondition When => when;
    public string To => to;
    public float Fade => fade;
    public bool ToSelf => toSelf;

    /// <summary>True if it depends on the clip's progress, so it is also looked at in the middle of a frame.</summary>
    public bool IsTimed { get; } = when.Tests.Any(test => test.IsTimed);

    public AnimState Target { get; set; } = null!;

    /// <summary>For each test the place of its parameter among the animator's values; -1 without one.</summary>
    public int[] Values { get; set; } = [];
}
