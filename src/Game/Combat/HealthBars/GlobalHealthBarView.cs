namespace Torvik.Combat;

/// <summary>The place on the screen where the bars of bosses hang.</summary>
public sealed class GlobalHealthBarView : MonoSingleton<GlobalHealthBarView>
{
    public bool IsAnyShown
    {
        get
        {
            foreach (var bar in GameObject)
                if (bar.IsActive)
                    return true;
            return false;
        }
    }
}
