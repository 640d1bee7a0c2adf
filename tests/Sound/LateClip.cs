namespace Oskel.Tests;

/// <summary>A clip that is loaded when the test says so.</summary>
internal sealed class LateClip(string name) : AudioClipReference
{
    private readonly TaskCompletionSource<AudioClip> _clip = new();

    public override string Name => name;

    public override Task<AudioClip> LoadAsync() => _clip.Task;

    public void Arrive() => _clip.SetResult(SoundFixture.Clip(name));

    public void Fail() => _clip.SetException(new IOException("The clip is gone."));
}
