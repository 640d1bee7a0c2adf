namespace Velmora;

/// <summary>Raises a signal when the film on its object ends, and at the end of each round of a loop.</summary>
public sealed class VideoFinished : Component
{
    public Signal OnFinished { get; } = [];

    protected override void OnCreate() => Need<VideoPlayer>().Ended += OnFinished.Raise;
}
