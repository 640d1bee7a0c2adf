using Torvik.Economy;
using Torvik.Hero;
using Torvik.Privacy;

namespace Torvik.Multiplayer;

/// <summary>
/// Remembers the match that is being played. A player who was lost from it, or wants to play it again, is led there as
/// soon as the town is loaded.
/// </summary>
public sealed class LastMultiplayerSession : Component
{
    private static readonly PerGame<Tracking> OfGame = new(static () => new());

    /// <summary>True if a match has begun that this player still belongs to.</summary>
    public static bool IsUnfinished => OfGame.Value.Session is not null;

    /// <summary>Notes that the match has begun: from now on the player may come back to it.</summary>
    /// <param name="sessionName">Empty if the match ends with this program: then its price is given back.</param>
    /// <param name="isReconnectFree">Whether coming back costs nothing.</param>
    /// <param name="price">Tickets that were taken just now; null for the free match.</param>
    public static void Create(string sessionName, bool isReconnectFree, int? price)
    {
        if (!MultiplayerGameConfig.CanSave)
            return;
        var known = OfGame.Value;
        if (known.Session?.SessionName != sessionName || known.Session.IsFree != isReconnectFree)
            known.Session = new()
            {
                SessionName = sessionName,
                ConfigID = MultiplayerGameConfig.Active!.Id,
                IsFree = isReconnectFree,
                Price = price,
            };
        known.Session.Save();
        known.Begin();
    }

    /// <summary>Gives a player who has come back the tools and the money that he had.</summary>
    /// <param name="currency">The money of the match.</param>
    public static void LoadStats(PlayerFacade player, CurrencyNode currency)
    {
        var known = OfGame.Value;
        // Ore that is left from an earlier match is worth nothing here.
        if (known.Session is null)
            SavedSession.ForgetOre();
        if (!MultiplayerGameConfig.CanSave)
            return;
        known.End();
        (known.Player, known.Currency) = (player, currency);
        if (known.Session is not { } session)
            return;
        player.PickaxeUpgrade.SetLevel(session.PickaxeLevel);
        player.WeaponUpgrade.SetLevel(session.WeaponLevel);
        player.BackpackUpgrade.SetLevel(session.BackpackLevel);
        currency.Value = session.AcquiredCurrency;
        known.Begin();
    }

    /// <summary>Goes on with a match from which the player was lost, with what he had there.</summary>
    public static void Resume(SavedSession session) => OfGame.Value.Session = session;

    /// <param name="deleteSave">True if there is nothing to come back to.</param>
    public static void EndSession(bool deleteSave)
    {
        var known = OfGame.Value;
        if (known.Session is null)
            return;
        known.End();
        known.Session = null;
        if (deleteSave)
            SavedSession.DeleteSave();
    }

    /// <summary>Gives the entry price back, because nothing is left of a match that was paid for.</summary>
    public static void GiveBack()
    {
        if (OfGame.Value.Session is not { IsFree: true } session)
            return;
        DataSaveManager.Instance.Together(() =>
        {
            MultiplayerModesConfig.Instance.GetConfig(session.ConfigID)?.ReturnTickets(session.Price);
            EndSession(deleteSave: true);
        });
    }

    /// <summary>Plans another match with the same players, once they are back in town.</summary>
    /// <param name="sessionName">Empty for any match that is open.</param>
    public static void PlanRematch(string sessionName, int players)
    {
        EndSession(deleteSave: true);
        OfGame.Value.IsRematchPlanned = true;
        new SavedSession
        {
            // The old session still keeps places for players who have left it.
            SessionName = sessionName == "" ? "" : sessionName + "+",
            ConfigID = MultiplayerGameConfig.Active!.Id,
            IsFree = false,
            Players = players,
        }.Save();
    }

    protected override void OnStart()
    {
        if (!SavedSession.TryLoading(out var session))
            return;
        // A player who has closed the program on the way to the next match doesn't expect it any more, and must not pay
        // for it.
        if (!session.IsFree && !OfGame.Value.IsRematchPlanned)
        {
            SavedSession.DeleteSave();
            return;
        }
        if (session.IsFree)
            Resume(session);
        if (session is { SessionName: "", IsFree: true })
            GiveBack();
        else
            Return(session).Forget();
    }

    private async Job Return(SavedSession session)
    {
        // The way back begins while the loading page still covers the town.
        await NextFrame();
        await FirstQuestionsDesk.WaitUntilFree();
        // The wish for another match counts once, and that match begins as any other does.
        if (!session.IsFree)
            SavedSession.DeleteSave();
        MultiplayerGameConfig.Active = MultiplayerModesConfig.Instance.GetConfig(session.ConfigID);
        MultiplayerMapLoader.Load(session.IsFree, session.SessionName, session.Players);
    }

    /// <summary>Follows what the player has earned in the match.</summary>
    private sealed class Tracking
    {
        private bool _isOn;

        public SavedSession? Session { get; set; }
        public PlayerFacade? Player { get; set; }
        public CurrencyNode? Currency { get; set; }

        /// <summary>True if another match was planned since this program was started.</summary>
        public bool IsRematchPlanned { get; set; }

        public void Begin()
        {
            if (_isOn || Player is null || Currency is null)
                return;
            _isOn = true;
            Player.PickaxeUpgrade.LevelChanged += NotePickaxe;
            Player.WeaponUpgrade.LevelChanged += NoteWeapon;
            Player.BackpackUpgrade.LevelChanged += NoteBackpack;
            Currency.Changed += NoteCurrency;
        }

        public void End()
        {
            if (!_isOn)
                return;
            _isOn = false;
            Player!.PickaxeUpgrade.LevelChanged -= NotePickaxe;
            Player.WeaponUpgrade.LevelChanged -= NoteWeapon;
            Player.BackpackUpgrade.LevelChanged -= NoteBackpack;
            Currency!.Changed -= NoteCurrency;
            // A player who comes back gets a new character, whose purse is emptied first. That must not be noted.
            Player = null;
        }

        private void NotePickaxe() => Session!.PickaxeLevel = Player!.PickaxeUpgrade.Level;

        private void NoteWeapon() => Session!.WeaponLevel = Player!.WeaponUpgrade.Level;

        private void NoteBackpack() => Session!.BackpackLevel = Player!.BackpackUpgrade.Level;

        private void NoteCurrency(CurrencyNode currency) => Session!.AcquiredCurrency = currency.Value;
    }
}
