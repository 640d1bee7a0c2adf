using Torvik.Hero;
using Torvik.Quests;

namespace Torvik.Relics;

/// <summary>One relic on display. It shows the parts that have been found, and outlines of the missing ones.</summary>
public sealed class RelicExhibit : Component
{
    private const float SecondsBetweenParts = .4f;
    private const float FlightSeconds = .75f;
    private const float GrowDelay = .6f;
    private const float GrowSeconds = .4f;

    /// <summary>The bend of a light's way: it flies over the player's shoulder, to one of his sides.</summary>
    private static readonly Vector3 Bend = new(7, 10, -5);

    private static readonly Color Missing = Color.Hex(0x2A3050).WithAlpha(.28f);
    private static readonly Color MissingEdge = Color.Hex(0xFFE2A0);

    public required FullRelicTemplate FullRelic { get; init; }

    /// <summary>The look of each part, in the order of the relic's list.</summary>
    public required IReadOnlyList<MeshRenderer> Parts { get; init; }

    /// <summary>The number of parts on display, and of all parts.</summary>
    public required Label NumberText { get; init; }

    /// <summary>The pool of the lights that fly from the player's hand.</summary>
    public required PoolData RelicOrbPool { get; init; }

    /// <summary>The particles where one of them lands.</summary>
    public ParticleSystem? Landing { get; init; }

    public Signal OnOrbSpawned { get; } = [];
    public Signal OnOrbDisappeared { get; } = [];

    /// <summary>Raised when the relic is whole.</summary>
    public Signal OnCompleted { get; } = [];

    /// <summary>The number of parts that have been found and are not on display yet.</summary>
    public int HowMuchMoreToPlace => FullRelic.FullTrophy.Count(static part => part.CanPutInMuseum);

    public void Refresh()
    {
        for (var i = 0; i < Parts.Count; i++)
        {
            var part = FullRelic.FullTrophy[i];
            Parts[i].GameObject.Active = FullRelic.IsAnyPartFound;
            Parts[i].Surface = part.InMuseum ? null : new() { Color = Missing, Outline = MissingEdge };
        }
        var placed = FullRelic.FullTrophy.Count(static part => part.InMuseum);
        var isCounted = placed > 0 && placed < Parts.Count && HowMuchMoreToPlace == 0;
        NumberText.Text = isCounted ? $"{placed} / {Parts.Count}" : "";
    }

    /// <summary>Puts all parts on display that the player has brought.</summary>
    /// <returns>The seconds that this takes.</returns>
    public float Place()
    {
        var count = 0;
        for (var i = 0; i < Parts.Count; i++)
        {
            if (!FullRelic.FullTrophy[i].CanPutInMuseum)
                continue;

            FullRelic.FullTrophy[i].SetInMuseum();
            var look = Parts[i];
            Later(count++ * SecondsBetweenParts, () => Bring(look));
        }
        if (count > 0 && FullRelic.IsCompleted)
            StatisticCounter.Instance?.Report(CollectableTypes.RelicCompleted);
        var seconds = count * SecondsBetweenParts + GrowDelay + GrowSeconds;
        // Not earlier: parts that are still on their way would lie there already.
        Later(seconds, Refresh);
        return seconds;
    }

    /// <summary>Tells all listeners if the relic is whole now.</summary>
    public bool CheckCompleted()
    {
        if (!FullRelic.CheckCompleted())
            return false;

        OnCompleted.Raise();
        return true;
    }

    protected override void OnEnable()
    {
        RelicPartTemplate.FoundRelicsCountChanged += Refresh;
        Refresh();
    }

    protected override void OnDisable() => RelicPartTemplate.FoundRelicsCountChanged -= Refresh;

    private void Bring(MeshRenderer part)
    {
        OnOrbSpawned.Raise();
        var player = PlayerFacade.Instance?.Transform ?? Transform;
        var from = PlayerFacade.Instance?.Need<Animator>().Bone(J.HandL).Position ?? player.Position;
        var to = part.Transform.Position;
        var side = Dice.Range(.7f, 1.3f) * (Dice.Happens(.5f) ? 1 : -1);
        var rise = from + Vector3.Transform(Bend with { X = Bend.X * side }, player.Rotation);
        var orb = Pools.Get(RelicOrbPool, at: from);
        Tween
            .Value(0, 1, FlightSeconds, share => Fly(orb.Transform, Curve(from, rise, to, share), share))
            .OnComplete(() => Land(orb))
            .EndWith(orb);
        Later(GrowDelay, () => Grow(part));
    }

    private static void Fly(Transform orb, Vector3 place, float size)
    {
        orb.Position = place;
        orb.LocalScale = new(MathF.Max(size, .1f));
    }

    private void Land(GameObject orb)
    {
        if (Landing.Exists())
        {
            Landing.Transform.Position = orb.Transform.Position;
            Landing.Play();
        }
        Pools.TryReturn(RelicOrbPool, orb);
    }

    private void Grow(MeshRenderer part)
    {
        OnOrbDisappeared.Raise();
        part.Surface = null;
        part.GameObject.Active = true;
        var size = part.Transform.LocalScale;
        part.Transform.LocalScale = size * .05f;
        part.Transform.ScaleTo(size, GrowSeconds).SetEase(Ease.OutBack);
    }

    private static Vector3 Curve(Vector3 from, Vector3 over, Vector3 to, float share) =>
        Vector3.Lerp(Vector3.Lerp(from, over, share), Vector3.Lerp(over, to, share), share);
}
