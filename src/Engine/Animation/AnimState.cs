using System.Collections;

namespace Engine;

/// <summary>One state: its motion and, in the collection braces, the ways out of it in order of precedence.</summary>
public sealed class AnimState(
    Motion? motion = null,
    AnimFloat? speed = null,
    float rate = 1,
    Action<Animator>? enter = null,
    Action<Animator>? frame = null,
    Action<Animator>? exit = null
) : IEnumerable
{
    public string Name { get; internal set; } = "";
    public Motion? Motion => motion;

    internal int Id { get; private set; }

    /// <summary>The name with its layer in front of it: "Arms.Wave".</summary>
    internal int FullId { get; private set; }

    internal float Rate => rate;
    internal AnimFloat? Speed => speed;
    internal int SpeedIndex { get; set; } = -1;
    internal Action<Animator>? Enter => enter;
    internal Action<Animator>? Frame => frame;
    internal Action<Animator>? Exit => exit;
    internal List<AnimTransition> Transitions { get; } = [];

    /// <summary>Parts of the clip at which a transition wants to be looked at.</summary>
    internal float[] Marks { get; set; } = [];

    /// <param name="fade">Seconds in which the old pose gives way to the new one.</param>
    /// <param name="toSelf">In Any: also from the state itself, which then starts over.</param>
    public void Add(AnimCondition when, string to, float fade = .1f, bool toSelf = false) =>
        Transitions.Add(new(when, to, fade, toSelf));

    internal void SetIds(string layer)
    {
        Id = NameId.Hash(Name);
        FullId = NameId.Hash(layer + "." + Name);
    }

    internal AnimState Copy(Func<Clip, Clip> by)
    {
        var copy = new AnimState(motion?.Replace(by), speed, rate, enter, frame, exit) { Name = Name };
        foreach (var transition in Transitions)
            copy.Add(transition.When, transition.To, transition.Fade, transition.ToSelf);
        return copy;
    }

    IEnumerator IEnumerable.GetEnumerator() => Transitions.GetEnumerator();
}
