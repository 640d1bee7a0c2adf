namespace Torvik.Items;

/// <summary>Shows the pickaxe or the weapon in the player's hand.</summary>
/// <param name="pickaxe">The object of the slot for the pickaxe.</param>
/// <param name="weapon">The object of the slot for the weapon.</param>
public sealed class PlayerInventoryHandSwitch(GameObject pickaxe, GameObject weapon)
{
    private Routine? _force;
    private bool _isForced;
    private bool _isShowing;
    private ToolType _currentToolType;
    private ToolType _wanted;

    public enum ToolType
    {
        None,
        Pickaxe,
        Weapon,
    }

    public event Action<ToolType>? Changed;

    /// <summary>The tool in the hand. If it is set while another tool is forced, it comes afterwards.</summary>
    public ToolType CurrentToolType
    {
        get => _currentToolType;
        set
        {
            // A tool that is shown again raises the events of its slot. Listeners must not take that for a wish.
            if (_isShowing)
                return;
            _wanted = value;
            if (_currentToolType == value || _isForced)
                return;
            _currentToolType = value;
            Show(value);
            Changed?.Invoke(value);
        }
    }

    /// <summary>Shows a tool for a while, whatever the player works with.</summary>
    public void ForceToolForTime(ToolType tool, float seconds)
    {
        ShowToolForTime(tool, seconds);
        _isForced = true;
    }

    /// <summary>The same, but the tool goes as soon as the player needs another one than before.</summary>
    public void ShowToolForTime(ToolType tool, float seconds)
    {
        _force?.Stop();
        _isForced = false;
        Show(tool);
        _force = Timer.Set.Scaled(seconds, DisableForcedTool);
    }

    public void DisableForcedTool()
    {
        _isForced = false;
        Show(_currentToolType);
        CurrentToolType = _wanted;
    }

    private void Show(ToolType tool)
    {
        if (!pickaxe.Exists() || !weapon.Exists())
            return;
        _isShowing = true;
        pickaxe.Active = tool == ToolType.Pickaxe;
        weapon.Active = tool == ToolType.Weapon;
        _isShowing = false;
    }
}
