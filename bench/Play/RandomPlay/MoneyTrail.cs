using System.Diagnostics;
using System.Reflection;
using Torvik.Content.Economy;
using Torvik.Economy;
using Torvik.Multiplayer;
using Velmora;

namespace Bench.Play;

/// <summary>Where each currency comes from and goes to, by the code that has changed it.</summary>
internal sealed class MoneyTrail
{
    /// <summary>They only carry it.</summary>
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

    /// <param name="tell">Hears of each change: what, how much and why.</param>
    public MoneyTrail(Action<string> tell)
    {
        _tell = tell;
        foreach (var currency in Currencies.All.List)
        {
            _had[currency.Id] = currency.Value;
            currency.Changed += Follow;
        }
    }

    /// <summary>Something was paid or given, and may be being saved right now.</summary>
    public event Action? Changed;

    private void Follow(CurrencyNode currency)
    {
        var frames = new StackTrace().GetFrames().Select(static frame => frame.GetMethod()!).ToList();
        // In a match nearly everything is only played with.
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

    /// <summary>Which one it was, if it was in one.</summary>
    private static string Match =>
        NetworkRunner.Current is { } match ? $"{match.Session.Name}/{NetworkMapGameFlow.Instance?.Number}" : "";

    /// <summary>Code within a method counts as that method.</summary>
    private static string NameOf(MethodBase method)
    {
        var type = method.DeclaringType;
        while (type?.Name.StartsWith('<') == true)
            type = type.DeclaringType;
        var name = method.Name.StartsWith('<') ? method.Name[1..method.Name.IndexOf('>')] : method.Name;
        return $"{type?.FullName}.{name}";
    }
}
