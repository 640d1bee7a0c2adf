using Orlith;
using Orlith.Serialization;

namespace Torvik.Content.Rules.Tests;

/// <summary>
/// Progress names the types of its values. A value whose type isn't found no longer reaches the cloud, so a type that
/// gets another name or namespace keeps the old one in a <see cref="FormerlyKnownAsAttribute"/>.
/// </summary>
public sealed class SavedTypeTests
{
    [Theory]
    [InlineData("Torvik.Items.BackpackData, Game")]
    [InlineData("Torvik.Items.InventoryData, Game")]
    [InlineData("Torvik.Items.InventoryItemData, Game")]
    [InlineData("Torvik.Pass.PassDataSaver+PassData, Game")]
    [InlineData("Torvik.Purchases.DeliveredPurchases+Record, Game")]
    [InlineData("Torvik.Quests.StatisticData, Game")]
    [InlineData("Torvik.Relics.RelicsData, Game")]
    [InlineData("Torvik.Shop.RedeemCodes+Redeemed, Game")]
    [InlineData("Torvik.Skills.PlayerSkillData, Game")]
    [InlineData("Torvik.Travel.LeftPlace, Game")]
    [InlineData("Velmora.SaveContainer, Framework")]
    public void TypesInTheProgressOfEarlierVersionsAreFound(string name)
    {
        foreach (var assembly in GameAssemblies.All)
            ReflectionUtility.Register(assembly);

        Assert.NotNull(BinaryTypeNames.Find(name));
    }
}
