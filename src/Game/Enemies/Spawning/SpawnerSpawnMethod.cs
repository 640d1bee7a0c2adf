namespace Torvik.Enemies.Spawning;

/// <summary>Says how somebody gets to the place at which he appears.</summary>
public abstract class SpawnerSpawnMethod
{
    /// <summary>There is something to be seen on the way: in a match all games must show it.</summary>
    public abstract bool IsAnimated { get; }

    /// <summary>Somebody is on the way; the next one waits.</summary>
    public abstract bool IsCalling { get; }

    public abstract void Call(Vector3 place, Action arrived);

    /// <summary>Nobody is wanted any more.</summary>
    public abstract void Recall();
}

/// <summary>Is there at once.</summary>
public sealed class SpawnerStandardSpawnMethod : SpawnerSpawnMethod
{
    public override bool IsAnimated => false;
    public override bool IsCalling => false;

    public override void Call(Vector3 place, Action arrived) => arrived();

    public override void Recall() { }
}

/// <summary>Comes with a light from somebody's hand, as long as he is there.</summary>
public sealed class SpawnerAnimatedSpawnMethod(Summoner summoner) : SpawnerSpawnMethod
{
    public override bool IsAnimated => summoner.IsActive;
    public override bool IsCalling => summoner.IsCalling;

    public override void Call(Vector3 place, Action arrived) => summoner.Call(place, arrived);

    public override void Recall() => summoner.Recall();
}
