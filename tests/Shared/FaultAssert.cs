namespace Engine.Tests;

/// <summary>Assertions for tests that go through everything there is.</summary>
internal static class FaultAssert
{
    extension(Assert)
    {
        /// <summary>Lists all faults in full. Assert.Empty shows only five, with fifty letters of each.</summary>
        public static void None(IEnumerable<string> faults)
        {
            string[] all = [.. faults.Distinct()];
            Assert.True(all.Length == 0, string.Join('\n', all));
        }
    }
}
