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
    internal sealed class Way(Condition when, string to, float fade, bool toSelf)
    {
        public readonly Condition When = when;
        public readonly string To = to;
        public readonly float Fade = fade;
        public readonly bool ToSelf = toSelf;
        public readonly bool Timed = when.Tests.Any(t => t.Parameter is null && t.How != 't');
        public AnimState Target = null!;
        public int[] Values = [];
    }

    public string Name { get; internal set; } = "";
    internal int Id,
        FullId;
    public Motion? Motion => motion;
    internal AnimFloat? Speed => speed;
    internal float Rate => rate;
    internal Action<Animator>? Enter => enter;
    internal Action<Animator>? Frame => frame;
    internal Action<Animator>? Exit => exit;
    internal readonly List<Way> Ways = [];
    internal float[] Marks = [];
    internal int SpeedIndex = -1;

    public void Add(Condition when, string to, float fade = .1f, bool toSelf = false) =>
        Ways.Add(new(when, to, fade, toSelf));

    internal AnimState Copy(Func<Clip, Clip> by)
    {
        var s = new AnimState(motion?.Replace(by), speed, rate, enter, frame, exit) { Name = Name };
        foreach (var w in Ways)
            s.Ways.Add(new(w.When, w.To, w.Fade, w.ToSelf));
        return s;
    }

    IEnumerator IEnumerable.GetEnumerator() => Ways.GetEnumerator();
}

/// <summary>States of one layer; the first one is the default.</summary>
public class AnimLayer(string name = "Base Layer", JointMask? mask = null, float weight = 1, bool additive = false)
    : ISharedData
{
    public string Name => name;
    internal JointMask? Mask => mask;
    internal float Weight => weight;
    internal bool Additive => additive;
    internal readonly List<AnimState> States = [];
    public AnimState this[string state]
    {
        get =>
            States.Find(s => s.Name == state)
            ?? throw new KeyNotFoundException($"Layer '{Name}' has no state '{state}'.");
        set
        {
            if (States.Exists(s => s.Name == state))
                throw new ArgumentException($"Layer '{Name}' has two states '{state}'.");
            value.Name = state;
            States.Add(value);
        }
    }

    /// <summary>Ways out of every state of the layer; they come before the states' own.</summary>
    public AnimState Any { get; private protected set; } = [];

    private protected void CopyTo(AnimLayer to, Func<Clip, Clip> by)
    {
        foreach (var s in States)
            to[s.Name] = s.Copy(by);
        to.Any = Any.Copy(by);
    }

    internal AnimLayer Copy(Func<Clip, Clip> by)
    {
        var l = new AnimLayer(name, mask, weight, additive);
        CopyTo(l, by);
        return l;
    }
}

/// <summary>An animation state machine as data, shared by all animators that use it. It itself is the base layer.</summary>
public sealed class AnimatorController : AnimLayer
{
    /// <summary>Further layers, laid over the base in order.</summary>
    public List<AnimLayer> Layers { get; } = [];

    /// <summary>Parameters that no transition, speed or blend mentions.</summary>
    public List<AnimParameter> Parameters { get; } = [];
    AnimLayer[]? _all;
    readonly Dictionary<int, int> _index = [];
    internal AnimParameter[] Values = [];
    internal bool Moves;
    internal AnimLayer[] All
    {
        get
        {
            if (_all == null)
                lock (this)
                    _all ??= Link();
            return _all;
        }
    }

    internal int IndexOf(int id) => _index.GetValueOrDefault(id, -1);

    /// <summary>The same machine with other clips, by name: a weapon's own swings.</summary>
    public AnimatorController With(params (string clip, Clip by)[] clips)
    {
        Clip By(Clip c)
        {
            foreach (var (name, by) in clips)
                if (c.Name == name)
                    return by;
            return c;
        }
        var copy = new AnimatorController();
        CopyTo(copy, By);
        foreach (var l in Layers)
            copy.Layers.Add(l.Copy(By));
        copy.Parameters.AddRange(Parameters);
        return copy;
    }

    AnimLayer[] Link()
    {
        AnimLayer[] all = [this, .. Layers];
        var values = new List<AnimParameter>();
        int Index(AnimParameter p)
        {
            if (!_index.TryGetValue(p.Id, out int i))
            {
                _index.Add(p.Id, i = values.Count);
                values.Add(p);
            }
            return i;
        }
        foreach (var p in Parameters)
            Index(p);
        foreach (var layer in all)
        {
            if (layer.States.Count == 0)
                throw new InvalidOperationException($"Layer '{layer.Name}' has no state.");
            foreach (var s in layer.States.Append(layer.Any))
            {
                s.Id = NameId.Hash(s.Name);
                s.FullId = NameId.Hash(layer.Name + "." + s.Name);
                if (s.Speed is not null)
                    s.SpeedIndex = Index(s.Speed);
                if (s.Motion is Blend b)
                    foreach (var p in b.Parameters)
                        Index(p);
                Moves |= s.Motion?.Clips.Any(c => c.Curves.Length > 0) ?? false;
                foreach (var w in s.Ways)
                {
                    w.Target = layer[w.To];
                    w.Values = [.. w.When.Tests.Select(t => t.Parameter is null ? -1 : Index(t.Parameter))];
                }
                s.Marks =
                [
                    .. s
                        .Ways.Concat(layer.Any.Ways)
                        .SelectMany(w => w.When.Tests)
                        .Where(t => t.How == 'a')
                        .Select(t => t.Value)
                        .Distinct()
                        .Order(),
                ];
            }
        }
        Values = [.. values];
        return all;
    }
}
