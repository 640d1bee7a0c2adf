namespace Torvik.Economy;

/// <summary>The money with which a new player begins. He gets it once.</summary>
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
