using Torvik.Commentary;
using Torvik.Dialogues;
using Torvik.Hero;

namespace Torvik.Town;

/// <summary>Lets the one who stands behind the counter take part in each sale.</summary>
public sealed class Shopkeeper : Component
{
    /// <summary>What the keeper's animator is told.</summary>
    public static readonly AnimTrigger PlayerSelling = new("PlayerSelling");

    private int _comments;

    public required ShopController ShopController { get; set; }
    public required Animator Animator { get; set; }
    public Townsperson? Person { get; set; }

    /// <summary>Flies for whoever brings a full backpack.</summary>
    public ParticleSystem? Confetti { get; init; }

    /// <summary>What the keeper says over a sale, in turn.</summary>
    public SpokenText[] Comments { get; set; } = [];

    protected override void OnEnable() => ShopController.StartedSelling += OnStartedSelling;

    protected override void OnDisable() => ShopController.StartedSelling -= OnStartedSelling;

    private void OnStartedSelling(ShopTransactionInfo info)
    {
        Animator.Fire(PlayerSelling);
        VoiceEvents.Instance?.SellShop();
        if (PlayerFacade.Instance is { Backpack.CanPickupMore: false })
            Confetti.OrNull()?.Play();
        if (Comments.Length == 0 || !Person.Exists())
            return;

        // Whoever comes to sell has just been greeted. That is heard out, and the next sale has its comment instead.
        if (Person.Bubble.OrNull() is { IsShown: true })
            Person.StopGreeting();
        else
            Person.Say(Comments[_comments++ % Comments.Length]);
    }
}
