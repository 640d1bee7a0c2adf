namespace Oskel;

/// <summary>Lets the sounds of a source come from another object.</summary>
public sealed class SpawnOnParent : OskelSoundComponent
{
    public GameObject? Parent { get; set; }

    /// <summary>True if sounds move along with that object. Otherwise they stay where it was when they began.</summary>
    public bool FollowParent { get; set; } = true;

    protected override void OnEnable() => ReferencedSoundSource.OnPlayed += Place;

    protected override void OnDisable() => ReferencedSoundSource.OnPlayed -= Place;

    private void Place(ISoundStreamer streamer)
    {
        if (!Parent.Exists())
            return;

        if (!FollowParent)
        {
            streamer.Transform.Position = Parent.Transform.Position;
            return;
        }
        if (streamer.Transform.Parent == Parent.Transform)
            return;

        streamer.Transform.SetParent(Parent.Transform, keepWorld: false);
        streamer.Transform.LocalPosition = Vector3.Zero;
    }
}
