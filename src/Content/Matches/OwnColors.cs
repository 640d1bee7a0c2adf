using Torvik.Combat;
using Torvik.Content.Models;
using Torvik.Hero;
using Torvik.Items;
using Torvik.Multiplayer;

namespace Torvik.Content.Matches;

/// <summary>
/// Tells diggers apart who wear the same. In a match each has a beard of his own, and a shirt and helmet in his own
/// colour or his side's.
/// </summary>
public sealed class OwnColors : TeamChangeObserver
{
    /// <summary>The colours of shirts. The first is the one that the player wears at home.</summary>
    private static readonly Color[] Shirts =
    [
        Color.Hex(0x2FA6A0),
        Color.Hex(0xD8465C),
        Color.Hex(0x8A5BD0),
        Color.Hex(0x6FA83C),
    ];

    private InventoryController _clothes = null!;
    private int _number;

    private Color Shirt =>
        GameStateController.Current is { HasTeams: true } ? ColorOf(TeamMember.Team) : Shirts[_number % Shirts.Length];

    protected override void OnCreate()
    {
        base.OnCreate();
        _clothes = Need<InventoryController>();
        _clothes.AnyItemChanged += PaintHelmet;
    }

    protected override void OnStart()
    {
        // The same in all games. A bot has no number there, and takes one after the player beside whom it plays.
        var player = Get<NetworkObject>()?.InputAuthority ?? PlayerRef.None;
        var here = NetworkRunner.Current?.LocalPlayer.Number ?? 1;
        _number = player.IsNone
            ? here - 1 + PlayerFacade.All.TakeWhile(one => one.GameObject != GameObject).Count()
            : player.Number - 1;
        base.OnStart();
    }

    protected override void OnDestroy()
    {
        _clothes.AnyItemChanged -= PaintHelmet;
        base.OnDestroy();
    }

    protected override void OnTeamChanged(int team)
    {
        var body = Need<PlayerFacade>().CharacterModel!.Need<SkinnedRenderer>();
        (body.Model, body.Tint) = (Digger.Bodies[_number % Digger.Bodies.Count], Shirt);
        PaintHelmet();
    }

    /// <summary>Paints only the helmet that everybody has.</summary>
    private void PaintHelmet()
    {
        if (_clothes.HelmetSlot.Prefab?.Get<SkinnedRenderer>() is not { } helmet)
            return;
        if (helmet.Model == Digger.Helmet && Shirt != Shirts[0])
            helmet.Model = Digger.PaintedHelmet;
        if (helmet.Model == Digger.PaintedHelmet)
            helmet.Tint = Shirt;
    }
}
