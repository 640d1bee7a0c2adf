/*
 * Checks that a Statistic adds named modifiers to its base and reports a new sum only when it
 * differs.
 */
namespace Torvik.Statistics.Tests;

public sealed class StatisticTests
{
    [Fact]
    public void AValueIsItsBaseAndAllThatIsAddedToIt()
    {
        var speed = new Statistic("speed", ["Equ", "Buff"]);
        List<float> heard = [];
        speed.ModifiedValueChanged += (value, _) => heard.Add(value);

        speed.Value = 10;
        speed.SetModificatorValue("Equ", 5);
        speed.SetModificatorValue("Equ", 5);
        speed.AddModificatorValue("Buff", -3);
        speed.SetModificatorValue("Luck", 100);
        speed.Value = 10;

        // 10, then 10 + 5, then 15 - 3. Setting the same 5 or the same base again is silent, and
        // "Luck" is not among the names given, so its 100 is ignored.
        Assert.Equal([10, 15, 12], heard);
    }
}
