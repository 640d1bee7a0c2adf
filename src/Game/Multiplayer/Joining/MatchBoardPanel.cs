using Torvik.Economy;
using Torvik.Localization;
using Torvik.Pass;
using Torvik.Shop;
using Torvik.Ui;

namespace Torvik.Multiplayer;

/// <summary>The board in town that shows what each match costs right now, and leads into it.</summary>
public sealed class MatchBoardPanel : Component
{
    private const float SecondsBetweenLooks = .5f;

    /// <summary>True while tickets are on their way to the button.</summary>
    private bool _isPaying;

    public required Page<MatchBoard, MatchBoardWish> Page { get; init; }

    /// <summary>The question for the player's name and picture. It lies over the board.</summary>
    public required Page<FaceQuestion, PlayerFace?> Question { get; init; }

    /// <summary>The modes, in the order of the board.</summary>
    public required IReadOnlyList<MultiplayerGameConfig> Modes { get; init; }
    public required PassSeason Season { get; init; }
    public required UiAnimState State { get; init; }

    private static PlayerFace Me => new(LocalPlayerData.NickName, LocalPlayerData.Avatar, IsMe: true);

    protected override void OnCreate()
    {
        Page.Wished += OnWished;
        Question.Wished += Keep;
        UiAnimStateMachine.StateChanged += Redraw;
    }

    protected override void OnStart() => Every(SecondsBetweenLooks, Redraw);

    protected override void OnDestroy() => UiAnimStateMachine.StateChanged -= Redraw;

    private static MatchEntry Show(MultiplayerGameConfig mode)
    {
        var wait = mode.IsFreeJoinUsed;
        return new(
            new(mode.Tickets.Icon, mode.Price, Math.Max(0, mode.Price - mode.Tickets.Value)),
                // A mode without free matches shows no time.
                mode.CanJoinForFree
                    ? null
                : wait is null ? ""
                : TextFormatter.FormatTime(wait.Remaining)
        );
    }

    private void Redraw(UiAnimState? state) => Redraw();

    private void Redraw()
    {
        if (State.IsActive)
            Page.Show(
                new(Me, new(Season.Level.Value + 1, Season.Level.Percent), [.. Modes.Select(static mode => Show(mode))])
            );
    }

    private void OnWished(MatchBoardWish wish)
    {
        switch (wish)
        {
            case MatchBoardWish.ChangeFace:
                Question.Show(new(Me));
                break;
            case MatchBoardWish.OpenSeason:
                PassPanel.Instance?.ChangePass(Season);
                break;
            case MatchBoardWish.Join join when !_isPaying && MultiplayerGame.Instance is null:
                Join(Modes.First(mode => mode.GameName == join.Match), join.From);
                break;
        }
    }

    private void Join(MultiplayerGameConfig mode, Vector2 button)
    {
        mode.Activate();
        if (mode.CanJoinForFree)
            MultiplayerMapLoader.Load(isFree: true);
        else if (!mode.CanAfford && ShopPanel.Instance?.SellsNow(mode.Tickets) == true)
            INoCurrencyPopup.Tell(mode.Tickets, mode.Price);
        else if (!mode.CanAfford)
            InfoMessage.Show(LocalizationController.GetString("ida_no_ticket"));
        else
        {
            _isPaying = true;
            mode.ShowPayment(button, Enter);
        }
    }

    /// <summary>
    /// Enters the match, unless the player has left the board by now. Then he stays in town: behind the lobby he might
    /// stand where coins are taken.
    /// </summary>
    private void Enter()
    {
        _isPaying = false;
        if (State.IsActive)
            MultiplayerMapLoader.Load(isFree: false);
    }

    private void Keep(PlayerFace? face)
    {
        Question.Show(new(null));
        if (face is null)
            return;
        LocalPlayerData.SaveNickName(face.Name);
        LocalPlayerData.SaveAvatar(face.Avatar);
        Redraw();
    }
}
