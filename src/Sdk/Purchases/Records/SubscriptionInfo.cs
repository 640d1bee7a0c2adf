using System.Globalization;

namespace Orlith.InAppPurchases;

/// <summary>How long a subscription is paid for.</summary>
public interface ISubscriptionInfo
{
    /// <summary>True if the store has reported it in this run.</summary>
    bool Live { get; }

    bool Active { get; }

    /// <summary>The end in UTC.</summary>
    DateTime ExpiryDate { get; }

    SubscriptionState State { get; }

    /// <summary>True if it is renewed when it expires.</summary>
    bool Renews { get; }
}

/// <summary>The states of a subscription. Reports contain their numbers.</summary>
public enum SubscriptionState
{
    Inactive = 0,
    Active = 1,
    FreeTrial = 2,
    OnHold = 3,
    GracePeriod = 4,
}

public sealed class SubscriptionInfo : ISubscriptionInfo
{
    private const string KeyExpiryDate = "ed";

    /// <param name="expiryDate">The end as the store reports it.</param>
    public SubscriptionInfo(DateTime expiryDate)
    {
        Live = true;
        ExpiryDate = expiryDate.ToUniversalTime();
        Judge();
    }

    /// <param name="saved">
    /// The text of <see cref="GetDataString"/>. A damaged one gives a subscription that has ended long ago.
    /// </param>
    public SubscriptionInfo(string saved)
    {
        var text = SaveData.Read(saved, ';').GetValueOrDefault(KeyExpiryDate);
        var isTime =
            long.TryParse(text, NumberStyles.AllowLeadingSign, CultureInfo.InvariantCulture, out var ticks)
            && ticks >= 0
            && ticks <= DateTime.MaxValue.Ticks;
        ExpiryDate = new DateTime(isTime ? ticks : 0, DateTimeKind.Utc);
        Judge();
    }

    public bool Live { get; }
    public DateTime ExpiryDate { get; private set; }
    public SubscriptionState State { get; internal set; }
    public bool Renews { get; internal set; }
    public bool Active => State is SubscriptionState.Active or SubscriptionState.FreeTrial;

    public void Update(SubscriptionInfo other)
    {
        ExpiryDate = other.ExpiryDate > DateTime.MinValue ? other.ExpiryDate : ExpiryDate;
        State = other.State;
        Renews = other.Renews;
    }

    public string GetDataString() => string.Create(CultureInfo.InvariantCulture, $"{KeyExpiryDate}:{ExpiryDate.Ticks}");

    private void Judge() =>
        State =
            ExpiryDate > Game.Current.Clock.GetUtcNow().UtcDateTime
                ? SubscriptionState.Active
                : SubscriptionState.Inactive;
}
