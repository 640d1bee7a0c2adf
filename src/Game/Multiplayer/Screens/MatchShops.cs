using Torvik.Ui;

namespace Torvik.Multiplayer;

/// <summary>Temps on offer during a match.</summary>
public sealed record TempAgency(IReadOnlyList<TempOffer> Temps);

/// <param name="Id">As in "rake_temp": text key of the name; with "_text" behind it that of what they are good at.</param>
/// <param name="Icon">Of their tool.</param>
public sealed record TempOffer(string Id, string Icon, Cost Price);

/// <param name="Id">Of the one to be hired.</param>
public sealed record TempWish(string Id);
