/*
 * Mixes the curves of playing clips into one value per scene property and writes the results to
 * the objects under root. Both Apply methods first register the properties of their clips, then
 * set each Sum to a starting value, lerp the clips over it in order and write once at the end. The
 * layer version starts from First, the timeline version from Last, which is why only the former
 * brings unmentioned properties back.
 */
namespace Engine;

/// <summary>
/// The scene properties that an animator's clips move. If the current clip does not mention a property, it goes back to
/// what it was at the start, so no state depends on the one before.
/// </summary>
internal sealed class ObjectCurves(GameObject root)
{
    /// <summary>
    /// Only ever appended to: the arrays in _ofClips hold indices into this list, so removing or
    /// reordering entries would make clips move the wrong properties.
    /// </summary>
    private readonly List<MovedProperty> _properties = [];
    /// <summary>
    /// Entry i of an array belongs to curve i of the clip; -1 marks a curve whose target was not
    /// found.
    /// </summary>
    private readonly Dictionary<Clip, int[]> _ofClips = [];

    public void Reset()
    {
        foreach (var property in _properties)
            property.Write(property.First);
    }

    public void Apply(LayerPlayer[] layers)
    {
        // Must come before the sums are set: a property registered during mixing would start from
        // a Sum of zero instead of First.
        FindAll(layers);
        foreach (var property in _properties)
            property.Sum = property.First;
        for (var i = 0; i < layers.Length; i++)
            if (i == 0 || layers[i].Weight > 0)
                Mix(layers[i], isBase: i == 0);
        Write();
    }

    /// <summary>For a timeline: writes only what its clips move. The rest stays as it is.</summary>
    public void Apply(Clip? under, double underPhase, Clip clip, double phase, float mix)
    {
        if (clip.Curves.Length == 0 && (under?.Curves.Length ?? 0) == 0)
            return;

        if (under != null)
            IndicesOf(under);
        IndicesOf(clip);
        // Properties that neither clip moves keep Sum equal to Last, and Write then skips them.
        foreach (var property in _properties)
            property.Sum = property.Last;
        // The lower clip counts in full and the upper one is laid over it: values 2 and 6 with a
        // mix of .25 give 3.
        if (under != null)
            Mix(under, underPhase, 1);
        Mix(clip, phase, mix);
        Write();
    }

    private void FindAll(LayerPlayer[] layers)
    {
        foreach (var layer in layers)
        foreach (var playing in layer.Playing)
            if (playing.State.Motion is { } motion)
                foreach (var clip in motion.Clips)
                    IndicesOf(clip);
    }

    private void Mix(LayerPlayer layer, bool isBase)
    {
        for (var i = 0; i < layer.Playing.Count; i++)
        {
            var playing = layer.Playing[i];
            // The oldest state has nothing below it and so counts in full. The weight of the base
            // layer is ignored; in another layer a share of .5 at weight .5 gives .25.
            var share = (i == 0 ? 1 : playing.Share) * (isBase ? 1 : layer.Weight);
            if (isBase)
                ReturnOthers(playing.MainClip, share);
            if (playing.MainClip != null)
                Mix(playing.MainClip, playing.Phase, share);
        }
    }

    /// <summary>
    /// Pulls what the clip does not move toward First by the state's share; without a clip that is
    /// every property. Upper layers skip this, so they leave such properties to the layers below.
    /// </summary>
    private void ReturnOthers(Clip? clip, float share)
    {
        for (var i = 0; i < _properties.Count; i++)
            if (clip == null || Array.IndexOf(IndicesOf(clip), i) < 0)
                _properties[i].Sum = Vector4.Lerp(_properties[i].Sum, _properties[i].First, share);
    }

    private void Mix(Clip clip, double phase, float share)
    {
        var indices = IndicesOf(clip);
        var time = (float)Math.Clamp(phase, 0, 1) * clip.Length;
        for (var i = 0; i < indices.Length; i++)
            if (indices[i] >= 0)
            {
                var property = _properties[indices[i]];
                property.Sum = Vector4.Lerp(property.Sum, clip.Curves[i].Keys.At(time), share);
            }
    }

    private void Write()
    {
        foreach (var property in _properties)
            property.Write(property.Sum);
    }

    private int[] IndicesOf(Clip clip) => _ofClips.TryGetValue(clip, out var indices) ? indices : FindIndices(clip);

    // A method of its own, because what a lambda captures is made as its method begins. The method above is called
    // every frame.
    private int[] FindIndices(Clip clip) => _ofClips[clip] = [.. clip.Curves.Select(curve => IndexOf(clip, curve))];

    private int IndexOf(Clip clip, ClipCurve curve)
    {
        var index = _properties.FindIndex(p => p.Channel == curve.Channel && p.Path == curve.Path);
        if (index >= 0)
            return index;

        var owner = curve.Path == "" ? root : root.Find(curve.Path);
        if (owner is null || curve.Channel.Find(owner) is not { } target)
        {
            Game.Current.Report(
                new KeyNotFoundException($"Clip '{clip.Name}' moves '{curve.Path}', which {root} does not have."),
                root
            );
            // The -1 is stored with the clip's indices, so a missing target is reported once per
            // clip and not in every frame.
            return -1;
        }
        _properties.Add(new(curve.Path, curve.Channel, target));
        return _properties.Count - 1;
    }

    private sealed class MovedProperty(string path, Channel channel, object target)
    {
        public string Path => path;
        public Channel Channel => channel;
        /// <summary>
        /// Read when a clip that moves the property is first seen, so this is the value that Reset
        /// and the base layer return to.
        /// </summary>
        public Vector4 First { get; } = channel.Get(target);
        public Vector4 Last { get; private set; } = channel.Get(target);
        public Vector4 Sum { get; set; }

        public void Write(Vector4 value)
        {
            if (value == Last)
                return;

            Last = value;
            channel.Set(target, value);
        }
    }
}
