using Torvik.Hero;

namespace Torvik.Quests;

/// <summary>Told of what the player achieves, and adds it up over the player's whole life.</summary>
public sealed class StatisticCounter : MonoSingleton<StatisticCounter>
{
    private IDataProperty<StatisticData> _data = null!;

    public StatisticData Statistics => _data.Value;

    /// <summary>So many pieces have come into the backpack; negative for those that it has lost again.</summary>
    public void GetExtractedOres(int value) => Statistics.ExtractOres = Add(Statistics.ExtractOres, value);

    /// <summary>The shop has paid so much.</summary>
    public void GetCoins(int value) => Statistics.GetCoins = Add(Statistics.GetCoins, value);

    /// <summary>The shop has bought so many pieces.</summary>
    public void GetSoldOres(int value) => Statistics.SoldOres = Add(Statistics.SoldOres, value);

    public void Save() => _data.Save();

    protected override void OnCreate()
    {
        base.OnCreate();
        _data = DataSaveManager.Instance.GetProperty("player_Statistics", new StatisticData());
    }

    protected override void OnStart()
    {
        base.OnStart();
        PlayerFacade.Follow(this, Watch, Unwatch);
    }

    protected override void OnPause(bool paused)
    {
        base.OnPause(paused);
        Save();
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        Save();
    }

    private void Watch(PlayerFacade player)
    {
        player.PickaxeUpgrade.LevelChanged += ReadLevels;
        player.WeaponUpgrade.LevelChanged += ReadLevels;
        ReadLevels();
    }

    private void Unwatch(PlayerFacade player)
    {
        player.PickaxeUpgrade.LevelChanged -= ReadLevels;
        player.WeaponUpgrade.LevelChanged -= ReadLevels;
    }

    private void ReadLevels()
    {
        var player = PlayerFacade.Instance!;
        Statistics.PickaxeUpgrades = player.PickaxeUpgrade.Level;
        Statistics.WeaponUpgrades = player.WeaponUpgrade.Level;
    }

    /// <summary>A rich life has an end, not an overflow.</summary>
    private static int Add(int sum, int value) => (int)Math.Min((long)sum + value, int.MaxValue);
}
