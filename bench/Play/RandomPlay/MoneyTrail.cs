using System.Diagnostics;
using System.Reflection;
using Torvik.Content.Economy;
using Torvik.Economy;
using Torvik.Multiplayer;
using Velmora;

namespace Bench.Play;

/// <summary>Records where each currency comes from and goes to, by the code that has changed it.</summary>
internal sealed class MoneyTrail
{
    /// <summary>The beginnings of names of code that only passes the money on.</summary>
    private static readonly string[] Porters =
    [
        "Bench.",
        "Engine.",
        "System.",
        "Velmora.",
        "Torvik.Economy.Currency",
        "Torvik.Economy.PlayerCurrency",
        "Torvik.Shop.CurrencyItem",
        "Torvik.Shop.Offer.",
    ];

    private readonly Dictionary<string, int> _had = [];
    private readonly Action<string> _tell;

    /// <param name="tell">Called for each change with the currency, the amount and the reason.</param>
    public MoneyTrail(Action<string> tell)
    {
        _tell = tell;
        foreach (var currency in Currencies.All.List)
        {
            _had[currency.Id] = currency.Value;
            currency.Changed += Follow;
        }
    }

    /// <summary>Raised when something was paid or given. It may be being saved at this moment.</summary>
    public event Action? Changed;

    private void Follow(CurrencyNode currency)
    {
        var frames = new StackTrace().GetFrames().Select(static frame => frame.GetMethod()!).ToList();
        // Nearly all money in a match exists only there.
        if (PlayedValues.Current.IsOn && currency != Currencies.Tickets && !frames.Exists(IsEarnest))
            return;
        var change = currency.Value - _had[currency.Id];
        _had[currency.Id] = currency.Value;
        if (change == 0)
            return;
        var isSafe = frames.Exists(static method => method.Name == "Together");
        var reasons = frames.Select(NameOf).Where(static name => !Porters.Any(name.StartsWith)).Distinct().Take(2);
        _tell($"{currency.Id}\t{change}\t{string.Join(" < ", reasons)}{(isSafe ? "" : " (by itself)")}\t{Match}");
        Changed?.Invoke();
    }

    private static bool IsEarnest(MethodBase method) => method.Name == "InEarnest";

    /// <summary>The name and number of the present match; empty outside of matches.</summary>
    private static string Match =>
        NetworkRunner.Current is { } match ? $"{match.Session.Name}/{NetworkMapGameFlow.Instance?.Number}" : "";

    /// <summary>The name of a method. Code inside a method, such as a lambda, counts as that method.</summary>
    private static string NameOf(MethodBase method)
    {
        var type = method.DeclaringType;
        while (type?.Name.StartsWith('<') == true)
            type = type.DeclaringType;
        var name = method.Name.StartsWith('<') ? method.Name[1..method.Name.IndexOf('>')] : method.Name;
        return $"{type?.FullName}.{name}";
    }
}
