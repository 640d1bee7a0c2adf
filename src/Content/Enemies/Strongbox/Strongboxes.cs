/*
 * Puts the chest together as an enemy that passes for furniture until it is opened. Strongbox
 * builds the prefab, with one hit area for the lid and one for the tongue, and MimicAttackState
 * picks between the two blows. MakeMoves takes the usual fighter states and hangs a loop of shut,
 * wait and open beside them, steered by the MimicAttackState.Open condition.
 */
using Torvik.Combat;
using Torvik.Content.PlaceKit;
using Torvik.Content.Sounds;
using Torvik.Enemies;
using Torvik.Enemies.Attacks;
using Torvik.Items;

namespace Torvik.Content.Enemies;

/// <summary>A chest that was a chest. It lies there until somebody wants to know what is in it.</summary>
[Content]
public static class Strongboxes
{
    private static readonly AnimatorController Moves = MakeMoves();

    private static StaffVoice Voice =>
        new()
        {
            Threat = GameSounds.ChestOpens,
            Blow = GameSounds.CageRattles,
            Cry = GameSounds.HitMetal,
            LastCry = GameSounds.CoinsPour,
            Size = 1.3f,
            IsHandy = false,
        };

    public static PoolData Pool => Assets.Asset<PoolData>(pool => pool.Reference = Strongbox);

    /// <summary>
    /// Nearly twice the stoker's health factor, and a harder blow.
    /// </summary>
    public static EnemyTemplate OnFloor(int floor) =>
        StaffNumbers.Make("strongbox", Pool, floor, health: 3, damage: 1.5f);

    /// <summary>
    /// Lid, tongue and shine are out variables, so they have to be made before the state that takes
    /// them. The lid's fist reaches from z .2 to 2.4 and the tongue's from 1.4 to 3.4, so the
    /// second blow catches who stands back from the first.
    /// </summary>
    public static GameObject Strongbox() =>
        new("Strongbox")
        {
            new StaffBody
            {
                // Needs the namespace in front, because Strongbox alone means the method here.
                Character = Enemies.Strongbox.Body,
                Moves = Moves,
                Voice = Voice,
                Height = 1.7f,
                Girth = .9f,
                Speed = 1,
                AttackRange = 4,
                Weight = 20,
            }.AddTo,
            StaffBody.Fist(at: new(0, 1, 1.3f), radius: 1.1f).Out(out HitTrigger lid),
            StaffBody.Fist(at: new(0, .8f, 2.4f), radius: 1).Out(out HitTrigger tongue),
            new GameObject("Shine", at: new(0, .6f, 0)) { ChestEffects.Motes(Rarity.Rare) }.As(out var shine),
            new MimicAttackState
            {
                Highlight = shine,
                TriggerOne = lid,
                TriggerTwo = tongue,
                NormalIndexes = [0, -1],
                KnockBack = 9,
                LungeSpeed = 0,
            },
        };

    /// <summary>Shut it is a chest like any other; open it stands there and pants.</summary>
    private static AnimatorController MakeMoves()
    {
        // Standing and walking share one clip, as it has no walk. Lash's index of -1 is also
        // listed in NormalIndexes, and the two have to agree.
        var moves = StaffMoves.Fighter(
            StrongboxClips.Pant,
            StrongboxClips.Pant,
            StrongboxClips.Hurt,
            StrongboxClips.PayOut,
            StaffMoves.Swing(StrongboxClips.Snap, StrongboxClips.SnapHits),
            StaffMoves.Swing(StrongboxClips.Lash, StrongboxClips.LashHits, index: -1)
        );
        // The way out of the fighter states: once Open is false it shuts, waits, and comes back to
        // Stand by way of the open state. States are found by name, so a name has to be the same
        // in its definition and in the links to it.
        moves["Stand"].Add(!MimicAttackState.Open, "Shut", .1f);
        moves["Shut"] = new(StrongboxClips.Shut) { { When.End, "Wait", .1f } };
        moves["Wait"] = new(StrongboxClips.Wait) { { MimicAttackState.Open, "Open", .05f } };
        // Plays the voice's threat on entering, and needs an EnemyBlowFeel on the object to do so.
        moves["Open"] = new(StrongboxClips.Open, enter: static box => box.Need<EnemyBlowFeel>().Threat.PlaySound())
        {
            { When.End, "Stand", .1f },
        };
        return moves;
    }
}
