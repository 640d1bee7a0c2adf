namespace Engine;

/// <summary>The scene properties that an animator's clips move. A property that the current clip does not mention goes back to what it was at the start, so no state depends on the one before.</summary>
internal sealed class ObjectCurves(GameObject root)
{
    sealed class Slot
    {
        public required string Path;
        public required Channel Channel;
        public required object Target;
        public Vector4 First,
            Sum,
            Last;
    }

    readonly List<Slot> _slots = [];
    readonly Dictionary<Clip, int[]> _of = [];

    int[] SlotsOf(Clip clip)
    {
        if (_of.TryGetValue(clip, out var slots))
            return slots;
        slots = new int[clip.Curves.Length];
        for (int i = 0; i < slots.Length; i++)
        {
            var c = clip.Curves[i];
            slots[i] = _slots.FindIndex(s => s.Channel == c.Channel && s.Path == c.Path);
            if (slots[i] >= 0)
                continue;
            var g = c.Path == "" ? root : root.Find(c.Path);
            var target = g == null ? null : c.Channel.Find(g);
            if (target == null)
            {
                Game.Current.Report(
                    new KeyNotFoundException($"clip '{clip.Name}' moves '{c.Path}', which {root} does not have"),
                    root
                );
                continue;
            }
            var first = c.Channel.Get(target);
            slots[i] = _slots.Count;
            _slots.Add(
                new()
                {
                    Path = c.Path,
                    Channel = c.Channel,
                    Target = target,
                    First = first,
                    Last = first,
                }
            );
        }
        _of.Add(clip, slots);
        return slots;
    }

    public void Reset()
    {
        foreach (var s in _slots)
            if (s.Last != s.First)
                s.Channel.Set(s.Target, s.Last = s.First);
    }

    void Write()
    {
        foreach (var s in _slots)
            if (s.Sum != s.Last)
                s.Channel.Set(s.Target, s.Last = s.Sum);
    }

    public void Apply(Animator.Lane[] lanes)
    {
        foreach (var l in lanes)
        foreach (var p in l.Stack)
            if (p.State.Motion is { } m)
                foreach (var c in m.Clips)
                    SlotsOf(c);
        foreach (var s in _slots)
            s.Sum = s.First;
        for (int i = 0; i < lanes.Length; i++)
        {
            if (i > 0 && lanes[i].Weight <= 0)
                continue;
            var stack = lanes[i].Stack;
            for (int k = 0; k < stack.Count; k++)
            {
                var p = stack[k];
                float share = (k == 0 ? 1 : p.Share) * (i == 0 ? 1 : lanes[i].Weight);
                var clip = p.Main;
                if (i == 0)
                    for (int s = 0; s < _slots.Count; s++)
                        if (clip == null || Array.IndexOf(SlotsOf(clip), s) < 0)
                            _slots[s].Sum = Vector4.Lerp(_slots[s].Sum, _slots[s].First, share);
                if (clip != null)
                    Mix(clip, p.Phase, share);
            }
        }
        Write();
    }

    void Mix(Clip clip, double phase, float share)
    {
        var slots = SlotsOf(clip);
        float t = (float)Math.Clamp(phase, 0, 1) * clip.Length;
        for (int i = 0; i < slots.Length; i++)
            if (slots[i] >= 0)
            {
                var s = _slots[slots[i]];
                s.Sum = Vector4.Lerp(s.Sum, Clip.Sample(clip.Curves[i], t), share);
            }
    }

    /// <summary>For a timeline: only what its clips move is written, the rest stays as it is.</summary>
    public void Apply(Clip? under, double underPhase, Clip clip, double phase, float mix)
    {
        if (clip.Curves.Length == 0 && (under?.Curves.Length ?? 0) == 0)
            return;
        foreach (var s in _slots)
            s.Sum = s.Last;
        if (under != null)
            Mix(under, underPhase, 1);
        Mix(clip, phase, mix);
        Write();
    }
}
