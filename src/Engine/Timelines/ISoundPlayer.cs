namespace Engine;

/// <summary>What a sound track needs of an audio source.</summary>
public interface ISoundPlayer
{
    void Play(object sound);
}
