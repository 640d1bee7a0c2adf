using Torvik.Commentary;
using Torvik.Dialogues;
using Torvik.Hero;

namespace Torvik.Town;

/// <summary>Lets the shopkeeper react to each sale.</summary>
public sealed class Shopkeeper : Component
{
    /// <summary>The trigger of the shopkeeper's animator for a sale.</summary>
    public static readonly AnimTrigger PlayerSelling = new("PlayerSelling");

    private int _comments;

    public required ShopController ShopController { get; set; }
    public required Animator Animator { get; set; }
    public Townsperson? Person { get; set; }

    /// <summary>Particles for a player who brings a full backpack.</summary>
    public ParticleSystem? Confetti { get; init; }

    /// <summary>What the shopkeeper says after a sale, one line after the other.</summary>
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

        // A player who comes to sell has just been greeted. He hears the greeting to its end, and the next sale gets a
        // comment instead.
        if (Person.Bubble.OrNull() is { IsShown: true })
            Person.StopGreeting();
        else
            Person.Say(Comments[_comments++ % Comments.Length]);
    }
}
