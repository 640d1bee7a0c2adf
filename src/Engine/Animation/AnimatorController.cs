namespace Engine;

/// <summary>
/// An animation state machine as data, shared by all animators that use it. It itself is the base layer.
/// </summary>
public sealed class AnimatorController : AnimLayer
{
    private readonly Dictionary<int, int> _indices = [];
    private readonly List<AnimParameter> _values = [];
    private readonly Lock _linking = new();
    private AnimLayer[]? _all;

    /// <summary>Further layers, laid over the base in order.</summary>
    public List<AnimLayer> Layers { get; } = [];

    /// <summary>Parameters that no transition, speed or blend mentions.</summary>
    public List<AnimParameter> Parameters { get; } = [];

    /// <summary>The base and the further layers, ready to run.</summary>
    internal AnimLayer[] All
    {
        get
        {
            if (_all == null)
                lock (_linking)
                    _all ??= Link();
            return _all;
        }
    }

    /// <summary>Every parameter that the machine knows.</summary>
    internal IReadOnlyList<AnimParameter> Values
    {
        get
        {
            _ = All;
            return _values;
        }
    }

    /// <summary>True if one of its clips moves scene objects.</summary>
    internal bool MovesObjects { get; private set; }

    /// <summary>The same machine with other clips, by name: a weapon's own swings.</summary>
    public AnimatorController With(params (string clip, Clip by)[] clips)
    {
        var copy = new AnimatorController();
        CopyTo(copy, Replace);
        foreach (var layer in Layers)
            copy.Layers.Add(layer.Copy(Replace));
        copy.Parameters.AddRange(Parameters);
        return copy;

        Clip Replace(Clip clip)
        {
            foreach (var (name, by) in clips)
                if (clip.Name == name)
                    return by;
            return clip;
        }
    }

    /// <returns>The parameter's place among the values; -1 when this machine lacks it.</returns>
    internal int IndexOf(int parameterId)
    {
        _ = All;
        return _indices.GetValueOrDefault(parameterId, -1);
    }

    private AnimLayer[] Link()
    {
        AnimLayer[] all = [this, .. Layers];
        foreach (var parameter in Parameters)
            AddValue(parameter);
        foreach (var layer in all)
        {
            if (layer.States.Count == 0)
                throw new InvalidOperationException($"Layer '{layer.Name}' has no state.");

            foreach (var state in layer.States.Append(layer.Any))
                Link(state, layer);
        }
        return all;
    }

    private void Link(AnimState state, AnimLayer layer)
    {
        state.SetIds(layer.Name);
        if (state.Speed is not null)
            state.SpeedIndex = AddValue(state.Speed);
        if (state.Motion is Blend blend)
            foreach (var parameter in blend.Parameters)
                AddValue(parameter);
        MovesObjects |= state.Motion?.Clips.Any(clip => clip.Curves.Length > 0) ?? false;

        foreach (var transition in state.Transitions)
        {
            transition.Target = layer[transition.To];
            transition.Values =
            [
                .. transition.When.Tests.Select(test => test.Parameter is null ? -1 : AddValue(test.Parameter)),
            ];
        }
        state.Marks =
        [
            .. state
                .Transitions.Concat(layer.Any.Transitions)
                .SelectMany(transition => transition.When.Tests)
                .Where(test => test.How == Comparison.ClipReached)
                .Select(test => test.Value > 1 ? test.Value % 1 : test.Value)
                .Where(part => part > 0)
                .Distinct()
                .Order(),
        ];
    }

    private int AddValue(AnimParameter parameter)
    {
        if (_indices.TryGetValue(parameter.Id, out var index))
            return index;

        index = _values.Count;
        _indices.Add(parameter.Id, index);
        _values.Add(parameter);
        return index;
    }
}
