namespace Engine.Tests;

/// <summary>What tests ask that go through everything there is.</summary>
internal static class FaultAssert
{
    extension(Assert)
    {
        /// <summary>Names all faults, whole: Assert.Empty shows five, and fifty letters of each.</summary>
        public static void None(IEnumerable<string> faults)
        {
            string[] all = [.. faults.Distinct()];
            Assert.True(all.Length == 0, string.Join('\n', all));
        }
    }
}
