namespace Torvik.Economy;

/// <summary>What a new tenant finds in the pockets. It is there once.</summary>
public sealed class FirstPurse : Component
{
    public required IReadOnlyList<CurrencyRemoteValue> Content { get; init; }

    protected override void OnCreate()
    {
        var isGiven = DataSaveManager.Instance.GetProperty("first_purse_given", false);
        if (isGiven.Value)
            return;

        DataSaveManager.Instance.Together(() =>
        {
            isGiven.Value = true;
            foreach (var amount in Content)
                amount.Add();
        });
    }
}
