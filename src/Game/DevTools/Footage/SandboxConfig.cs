using Torvik.Caves;
using Torvik.Lighting;

namespace Torvik.DevTools.Footage;

/// <summary>The things that can be put on the stage for footage.</summary>
public sealed class SandboxConfig : ConfigAssetSingleton<SandboxConfig>
{
    public IReadOnlyList<CaveLoadSettings> CaveList { get; set; } = [];

    public IReadOnlyList<RenderSettingsData> RenderSettingsList { get; set; } = [];

    public IReadOnlyList<BlockKind> BlockList { get; set; } = [];

    /// <summary>Objects with a <see cref="Machines.Bridge"/> and a container for saves.</summary>
    public IReadOnlyList<Template> BridgeList { get; set; } = [];
}

/// <summary>Blocks of one kind of stone, in all sizes.</summary>
public sealed record BlockKind(string Name, Func<BlockSize, GameObject> Build);
