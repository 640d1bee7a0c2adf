/*
 * Builds the final pose in three nested steps: clips into a state, states into a layer, layers
 * into Pose. Each step blends through its own scratch pose, so an inner step does not overwrite
 * what an outer one still needs. The driven pose comes last and may reuse the scratch poses of
 * layers and states, which are free by then.
 */
namespace Engine;

/// <summary>Lays the clips of all layers over each other.</summary>
internal sealed class PoseMixer
{
    private readonly Pose _layer = new();
    private readonly Pose _state = new();
    private readonly Pose _clip = new();

    public Pose Pose { get; } = new();

    public void Mix(LayerPlayer[] layers, DrivenPose driven)
    {
        Pose.Clear();
        for (var i = 0; i < layers.Length; i++)
            if (i == 0)
                MixStates(layers[0], Pose);
            else if (layers[i].Weight > 0)
                LayOver(layers[i]);
        driven.BlendInto(Pose, _layer, _state);
    }

    private void LayOver(LayerPlayer player)
    {
        var weight = player.Weight * MixStates(player, _layer);
        // Also needed because _layer still holds an older pose when no state had motion.
        if (weight <= 0)
            return;

        if (player.Layer.Additive)
            Pose.Add(_layer, weight, player.Layer.Mask);
        else
            Pose.Blend(_layer, weight, player.Layer.Mask);
    }

    /// <returns>How much the layer shows: states without motion let the layers below through.</returns>
    private float MixStates(LayerPlayer player, Pose into)
    {
        float present = 0;
        for (var i = 0; i < player.Playing.Count; i++)
        {
            var playing = player.Playing[i];
            var share = i == 0 ? 1 : playing.Share;
            if (playing.State.Motion is not { } motion)
            {
                // Only the presence fades, not the pose: .5 covered by a motionless state with
                // share .5 leaves .25.
                present -= present * share;
                continue;
            }
            // Nothing valid is in the target yet, so the first motion is sampled whole; its share
            // goes into the returned presence alone.
            if (present == 0)
                Sample(motion, playing, into);
            else
            {
                Sample(motion, playing, _state);
                into.Blend(_state, share);
            }
            present += (1 - present) * share;
        }
        return present;
    }

    private void Sample(Motion motion, PlayingState playing, Pose into)
    {
        var phase = Math.Clamp(playing.Phase, 0, 1);
        var clips = motion.Clips;
        float sum = 0;
        for (var i = 0; i < clips.Length; i++)
        {
            var weight = playing.Weights[i];
            if (weight <= 0)
                continue;

            if (sum == 0)
                clips[i].Sample(phase, into);
            else
            {
                clips[i].Sample(phase, _clip);
                // Keeps a running weighted mean: weights .5, .3 and .2 blend by .3/.8 and then
                // .2/1, which leaves each clip its own weight.
                into.Blend(_clip, weight / (sum + weight));
            }
            sum += weight;
        }
    }
}
