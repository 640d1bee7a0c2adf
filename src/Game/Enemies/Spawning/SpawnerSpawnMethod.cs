namespace Torvik.Enemies.Spawning;

/// <summary>Says how an enemy gets to the place at which it appears.</summary>
public abstract class SpawnerSpawnMethod
{
    /// <summary>True if there is something to see on the way: in a match all games must show it.</summary>
    public abstract bool IsAnimated { get; }

    /// <summary>True while an enemy is on the way; the next one waits.</summary>
    public abstract bool IsCalling { get; }

    public abstract void Call(Vector3 place, Action arrived);

    /// <summary>Calls off an enemy that is on the way.</summary>
    public abstract void Recall();
}

/// <summary>The enemy is there at once.</summary>
public sealed class SpawnerStandardSpawnMethod : SpawnerSpawnMethod
{
    public override bool IsAnimated => false;
    public override bool IsCalling => false;

    public override void Call(Vector3 place, Action arrived) => arrived();

    public override void Recall() { }
}

/// <summary>The enemy comes with a light from a summoner's hand, for as long as the summoner is there.</summary>
public sealed class SpawnerAnimatedSpawnMethod(Summoner summoner) : SpawnerSpawnMethod
{
    public override bool IsAnimated => summoner.IsActive;
    public override bool IsCalling => summoner.IsCalling;

    public override void Call(Vector3 place, Action arrived) => summoner.Call(place, arrived);

    public override void Recall() => summoner.Recall();
}
