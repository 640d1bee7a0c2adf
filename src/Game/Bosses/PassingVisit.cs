using Torvik.Dialogues;
using Torvik.Enemies.Zones;
using Torvik.Hero;

namespace Torvik.Bosses;

/// <summary>
/// A mighty visitor who looks in when the fight of a zone begins, says something, and leaves the fight to others.
/// </summary>
public sealed class PassingVisit : Component
{
    private const float SecondsToCome = .5f;
    private const float SecondsToTurn = .1f;

    /// <summary>World units that he walks before he is gone, and his speed in world units a second.</summary>
    private const float WayOff = 9;
    private const float Haste = 10;

    private CombatZone? _zone;

    /// <summary>The visitor's body.</summary>
    public required GameObject Body { get; init; }
    public required SpeechBubble Bubble { get; init; }

    /// <summary>The text key of what he says.</summary>
    public required string Words { get; init; }

    /// <summary>Smoke that is played where he comes and goes.</summary>
    public required ParticleSystem Smoke { get; init; }

    /// <summary>Seconds for which he stays.</summary>
    public float Stay { get; set; } = 3.4f;

    protected override void OnCreate()
    {
        _zone = GetInParents<CombatZone>();
        _zone?.OnActive.Add(Come);
    }

    protected override void OnDestroy() => _zone?.OnActive.Remove(Come);

    private void Come()
    {
        CancelCalls();
        Body.Active = true;
        (Body.Transform.LocalPosition, Body.Transform.LocalAngles) = (default, default);
        Body.Transform.LocalScale = new(.05f);
        Body.Transform.ScaleTo(1, SecondsToCome).SetEase(Ease.OutBack);
        Smoke.Play();
        Bubble.Show(Words);
        Later(Stay, Go);
    }

    /// <summary>Lets him walk away from the player and vanish.</summary>
    private void Go()
    {
        Bubble.Hide();
        var here = Body.Transform.Position;
        var away = PlayerFacade.Instance is { } player ? (here - player.Transform.Position).Flat() : default;
        if (away == default)
            away = -Body.Transform.Forward;
        Body.Transform.RotateTo(Angles.FromRotation(Angles.Look(away)), SecondsToTurn);
        Body.Transform.MoveTo(here + away.Normalized() * WayOff, WayOff / Haste)
            .SetDelay(SecondsToTurn)
            .OnComplete(Vanish);
    }

    private void Vanish()
    {
        Smoke.Transform.Position = Body.Transform.Position;
        Smoke.Play();
        Body.Transform.ScaleTo(.05f, SecondsToCome).SetEase(Ease.InBack).OnComplete(() => Body.Active = false);
    }
}
