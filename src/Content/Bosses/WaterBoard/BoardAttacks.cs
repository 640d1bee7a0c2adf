/*
 * Sets up the boss's special attacks. The constructor hangs the ink stream at her mouth, adds the
 * sounds to the board and prepares the callbacks; each factory method then returns a new attack
 * that uses them. The attacks share the list of members, the one ink object and the crash
 * callback, so a change to any of these reaches several attacks.
 */
using Oskel;
using Torvik.Bosses;
using Torvik.Content.Sounds;
using Torvik.Enemies.Attacks;
using Torvik.Enemies.Specials;
using Torvik.Hero;

namespace Torvik.Content.Bosses;

/// <summary>The agenda: what the chair does herself, and what she leaves to the others.</summary>
internal sealed class BoardAttacks
{
    private readonly GameObject _figure;
    private readonly BossVoice _voice;
    private readonly IReadOnlyList<BoardMember> _members;
    private readonly GameObject _ink = BoardEffects.InkStream();
    private readonly Action<Vector3> _crash;
    private readonly Action _splash;
    private readonly Action _spit;
    private readonly Action _gush;
    private readonly Action _gavel;

    public BoardAttacks(
        GameObject board,
        GameObject figure,
        BossVoice voice,
        IReadOnlyList<BoardMember> members,
        Action<Vector3> splinter
    )
    {
        (_figure, _voice, _members) = (figure, voice, members);
        // Switched off before it joins the figure, so no ink shows until an attack turns it on.
        _ink.Active = false;
        _ink.Transform.LocalAngles = new(-14, 0, 0);
        figure.Add(
            new GameObject("Mouth")
            {
                new OnBone { Joint = J.Jaw, Place = new(0, .3f, .5f) },
                _ink,
            }
        );
        board.Add(GameSounds.RamThud.ToObject(out var thud, pitchDeviation: .1f));
        board.Add(GameSounds.Splash.ToObject(out var splash, pitchDeviation: .15f));
        board.Add(GameSounds.Spit.ToObject(out var spit));
        board.Add(BoardSounds.InkGushes.ToObject(out var gush));
        board.Add(GameSounds.Stamp.ToObject(out var gavel));
        (_splash, _spit, _gush, _gavel) = (splash.PlaySound, spit.PlaySound, gush.PlaySound, gavel.PlaySound);
        // Must follow the assignment of the callbacks, or the members would be given null. It runs
        // just once, so the list has to be complete by now.
        foreach (var member in members)
            member.OnRise.Add(_splash);
        // One reaction for every blow that lands, whether by slam, agenda or vote. Without a main
        // camera the shake is left out, but sound and splinters still come.
        _crash = place =>
        {
            thud.PlaySound();
            CameraRig.Main?.Shake(2.5f, .3f);
            splinter(place);
        };
    }

    public SpecialAttack DualSlam()
    {
        var slam = new DualSlamAttack
        {
            IsFixed = true,
            Weight = 2,
            Damage = 3.1f,
            KnockBack = 12,
            OnWarning = { _splash },
        };
        slam.Landed += _crash;
        return slam;
    }

    /// <summary>
    /// Looks up the head rotator on each call, so the figure must have it by then, though not yet
    /// in the constructor.
    /// </summary>
    public SpecialAttack Ink() =>
        new StreamAttack
        {
            Weight = 2,
            Breath = BoardMoves.InkBreath,
            Ready = BilgeClips.InkIsReady,
            Pour = BoardMoves.InkStream,
            Afterwards = BoardMoves.InkEnd,
            Shape = AttackShape.Lane(21, 3.8f),
            Ahead = -1.4f,
            DegreesPerSecond = 10,
            Flight = .3f,
            Stream = _ink,
            Head = _figure.Need<BossGiantHeadRotator>(),
            Effect = BoardShots.Ink,
            Areas = BoardShots.Blots,
            SecondsBetweenAreas = .8f,
            Damage = .62f,
            OnStrike = { _spit },
            OnFlow = { _gush },
        };

    public SpecialAttack Agenda(int count)
    {
        var agenda = new AgendaAttack
        {
            Weight = 2,
            Members = _members,
            Bottles = BoardShots.Bottles,
            Count = count,
            Damage = 2.75f,
            KnockBack = 10,
        };
        agenda.Landed += _crash;
        return agenda;
    }

    /// <summary>Towards the end of the fight, more members act at a time.</summary>
    public SpecialAttack AnyOtherBusiness()
    {
        // The same attack with four members, so damage, bottles and crash stay those of Agenda;
        // only the health limit is added.
        var business = Agenda(count: 4);
        business.HealthBelow = .4f;
        return business;
    }

    /// <summary>
    /// The endless cooldown keeps it from coming back once it has been used.
    /// </summary>
    public SpecialAttack Vote()
    {
        var vote = new VoteAttack
        {
            IsFixed = true,
            HealthBelow = .62f,
            Cooldown = float.PositiveInfinity,
            Damage = 3.4f,
            KnockBack = 14,
            Members = _members,
            Voice = _voice,
            OnGavel = { _gavel },
        };
        vote.Landed += _crash;
        return vote;
    }
}
