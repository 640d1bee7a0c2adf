using Torvik.Analytics;
using Torvik.Boot;
using Torvik.Hero;
using Torvik.Hud;
using Torvik.Localization;
using Torvik.Shop;
using Torvik.Skills.Knacks;
using Torvik.Travel;
using Velmora.Levels;
using Velmora.Levels.LevelChunks;

namespace Torvik.Drills;

/// <summary>
/// Ambrose's course. It takes the player there, leads from chunk to chunk with a new knack for each, counts the
/// seconds, and clears everything when the player goes home.
/// </summary>
public sealed class FireDrill : MonoSingleton<FireDrill>
{
    private const float SecondsAfterLoad = .5f;
    private const int KnacksOnOffer = 3;

    private bool _isCounting;
    private bool _isWhole;

    public required SkillsCollection Knacks { get; init; }
    public required KnackChoice Choice { get; init; }

    /// <summary>The prize of each level, which is given the first time.</summary>
    public required IReadOnlyList<OfferItem> Prizes { get; init; }

    /// <summary>The figure that gives the prize.</summary>
    public required RewardGiver Giver { get; init; }

    /// <summary>Raised when the last light of a level was reached.</summary>
    public Signal OnDone { get; } = [];

    /// <summary>The present level; null while nobody is on the course.</summary>
    [Runtime]
    public LevelConfig? Level { get; private set; }

    /// <summary>Seconds since the player's start.</summary>
    [Runtime]
    public float Elapsed { get; private set; }

    private static PlayerFacade? Player => PlayerFacade.Instance;

    /// <summary>The best time in tenths of a second; 0 if there is none yet.</summary>
    public static IDataProperty<int> BestTimeOf(LevelConfig level) =>
        DataSaveManager.Instance.GetProperty($"{level.SavePrefix}_best_time", 0);

    /// <summary>Starts the clock, because the player is on his way into a chunk.</summary>
    public void StartClock() => _isCounting = true;

    protected override void OnStart()
    {
        base.OnStart();
        if (LevelsSelector.Instance is { } selector)
            selector.LevelSelected += Begin;
        if (TeleportController.Instance is { } journey)
            journey.OnTeleport += OnJourney;
    }

    protected override void OnDestroy()
    {
        if (LevelsSelector.Instance is { } selector)
            selector.LevelSelected -= Begin;
        if (TeleportController.Instance is { } journey)
            journey.OnTeleport -= OnJourney;
        Level?.SceneConfig.UnloadScene();
        base.OnDestroy();
    }

    protected override void OnFrame()
    {
        if (_isCounting)
            Elapsed += Time.Delta;
    }

    private void Begin(int level, int chunk)
    {
        if (Level is null && Player is { Control.IsLocked: false })
            Enter(LevelsCollection.Instance.LevelConfigs[level], chunk).Forget();
    }

    private async Task Enter(LevelConfig level, int chunk)
    {
        Level = level;
        (Elapsed, _isCounting, _isWhole) = (0, false, chunk == 0);
        var player = Player!;
        player.Control.Lock(this);
        try
        {
            await LoadingPage.Cover();
            Display.Current.World.Lock(this);
            await level.SceneConfig.LoadSceneAsync();
            var course = LevelChunksManager.Instance!;
            await Models.PrepareAsync(course.GameObject);
            await Game.Current.Navigation.FinishAsync();
            // The objects there need the course to be registered first.
            await Frames.Next();
            await Frames.Next();
            course.OnChunkLoaded += LetStart;
            course.ChunkFinished += FinishChunk;
            course.GoToNextLevel += Finish;
            course.Init(chunk);
            course.LoadCurrentChunk();
            GoToStart();
            player.OnPortalEnter();
            player.RespawnBehaviour.Respawned += Refresh;
        }
        catch
        {
            Leave();
            throw;
        }
        finally
        {
            Display.Current.World.Unlock(this);
            player.OrNull()?.Control.Unlock(this);
            LoadingPage.Instance?.HideAfter(SecondsAfterLoad);
        }
    }

    /// <summary>Puts the player in front of the chunk that he can play now.</summary>
    public static void GoToStart()
    {
        if (SlingshotReferencer.Instance is { } machine)
            Player?.Warp(BeforeStart(machine));
    }

    /// <summary>Prepares a chunk. A player who faints there begins it again.</summary>
    private void LetStart(LevelChunk chunk, int index) =>
        Player?.OverrideSpawnPoint(BeforeStart(SlingshotReferencer.Instance!));

    private static Vector3 BeforeStart(SlingshotReferencer machine) =>
        machine.Transform.ToWorldPoint(machine.PlanePosition);

    private void Refresh() => Player?.Health.HealFully();

    private void FinishChunk()
    {
        var course = LevelChunksManager.Instance!;
        if (course.AllChunksCompleted)
            course.CanGoToNextLevel();
        else
            Choice.Offer(Knacks.GetRandomNotMaxedAvailableSkills(KnacksOnOffer), course.LoadCurrentChunk);
    }

    private void Finish()
    {
        _isCounting = false;
        var (level, levels) = (Level!, LevelsCollection.Instance);
        var index = levels.LevelConfigs.ToList().IndexOf(level);
        var best = BestTimeOf(level);
        // The same number that the clock has shown.
        var time = Math.Max(1, (int)(Elapsed * 10));
        var won = Handover.Nothing;
        DataSaveManager.Instance.Together(() =>
        {
            if (_isWhole && (best.Value == 0 || time < best.Value))
                best.Value = time;
            if (levels.UnlockedLevelIndex > index)
                return;

            levels.UnlockedLevelIndex = index + 1;
            won = new Handover(Prizes[index].Collect(), Giver, "free");
        });
        won.Show();
        if (_isWhole)
            PassingNote.Instance?.Tell(() =>
                string.Format(NumberText.Format, LocalizationController.GetString("drill_best"), best.Value / 10f)
            );
        GameEvents.AreaAction("drill_done");
        BackToTownArrowHintInBonusCave.Instance?.StartHintShowCounting();
        OnDone.Raise();
    }

    private void OnJourney(bool hasEnded)
    {
        // A player who has fainted on the way still lies on the course.
        if (hasEnded && Level is not null && Player is not { Health.IsDead: true })
            Leave();
    }

    private void Leave()
    {
        _isCounting = false;
        Knacks.DeactivateAllSkills();
        if (Player is { } player)
        {
            player.RestoreDefaultSpawnPoint();
            player.RespawnBehaviour.Respawned -= Refresh;
        }
        Level?.SceneConfig.UnloadScene();
        Level = null;
    }
}
