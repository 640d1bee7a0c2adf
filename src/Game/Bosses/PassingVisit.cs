using Torvik.Enemies.Zones;
using Torvik.Town;

namespace Torvik.Bosses;

/// <summary>Somebody mighty who looks in when the fight of a zone begins, has something to say, and leaves it to others.</summary>
public sealed class PassingVisit : Component
{
    private const float SecondsToCome = .5f;

    private CombatZone? _zone;

    /// <summary>All of the visitor.</summary>
    public required GameObject Body { get; init; }
    public required SpeechBubble Bubble { get; init; }

    /// <summary>Text key.</summary>
    public required string Words { get; init; }

    /// <summary>Played where it comes and goes.</summary>
    public required ParticleSystem Smoke { get; init; }

    /// <summary>Seconds.</summary>
    public float Stay { get; set; } = 3.4f;

    protected override void OnCreate()
    {
        base.OnCreate();
        _zone = GetInParents<CombatZone>();
        _zone?.OnActive.Add(Come);
    }

    protected override void OnDestroy()
    {
        base.OnDestroy();
        _zone?.OnActive.Remove(Come);
    }

    private void Come()
    {
        CancelCalls();
        Body.Active = true;
        Body.Transform.LocalScale = new(.05f);
        Body.Transform.ScaleTo(1, SecondsToCome).SetEase(Ease.OutBack);
        Smoke.Play();
        Bubble.Show(Words);
        Later(Stay, Go);
    }

    private void Go()
    {
        Smoke.Play();
        Bubble.Hide();
        Body.Transform.ScaleTo(.05f, SecondsToCome).SetEase(Ease.InBack).OnComplete(() => Body.Active = false);
    }
}
