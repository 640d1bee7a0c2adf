namespace Torvik.Multiplayer;

/// <summary>Brings somebody in who plays along by himself, and takes him out when all is over.</summary>
public sealed class BotSpawner : Component
{
    private GameObject? _bot;

    public required Template BotPrefab { get; init; }

    /// <summary>Where it begins.</summary>
    public required Transform SpawnPoint { get; init; }

    public BotSkill Skill { get; set; } = BotSkill.Usual;

    public void Spawn()
    {
        if (_bot.Exists())
            return;

        _bot = BotPrefab.Spawn(at: SpawnPoint.Position, turn: SpawnPoint.Rotation);
        _bot.Need<Bot>().Skill = Skill;
    }

    public void Despawn()
    {
        if (_bot.Exists())
            _bot.Active = false;
    }
}
