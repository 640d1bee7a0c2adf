namespace Velmora;

/// <summary>An effect that comes from a pool. It goes back by itself when its last particle is gone.</summary>
public sealed class ParticlePoolItem : GameObjectPoolItem
{
    public ParticleSystem ParticleSystem => Need<ParticleSystem>();

    public void Play() => ParticleSystem.Play();

    public void Show(Vector3 position)
    {
        Transform.Position = position;
        Play();
    }

    public void Hide() => ParticleSystem.Stop(clear: true);

    protected override void OnEnable() => ParticleSystem.Finished += Return;

    protected override void OnDisable() => ParticleSystem.Finished -= Return;

    private void Return(ParticleSystem finished) => ReturnObjectToPool();
}
