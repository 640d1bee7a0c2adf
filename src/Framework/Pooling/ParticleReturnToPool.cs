namespace Velmora;

/// <summary>Brings an effect back to its pool when the last particle is gone.</summary>
public sealed class ParticleReturnToPool : Component
{
    public required PoolData Data { get; set; }

    protected override void OnEnable() => Need<ParticleSystem>().Finished += Return;

    protected override void OnDisable() => Need<ParticleSystem>().Finished -= Return;

    private void Return(ParticleSystem finished) => Pools.TryReturn(Data, GameObject);
}
