using System.Reflection;

namespace Engine;

/// <summary>The running program: who it is, where it keeps its files, and how it ends.</summary>
public static class Application
{
    private static readonly PerGame<ApplicationIdentity> IdentityOfGame = new(() =>
        ApplicationIdentity.Of(Assembly.GetEntryAssembly())
    );
    private static readonly PerGame<ApplicationFolders> FoldersOfGame = new(ClaimFolders);

    private static readonly PerGame<IShell> ShellOfGame = new(() => new NoShell());

    public static ApplicationIdentity Identity
    {
        get => IdentityOfGame.Value;
        set => IdentityOfGame.Value = value;
    }

    public static string Company => Identity.Company;
    public static string Product => Identity.Product;
    public static string Version => Identity.Version;

    /// <summary>Set it before anything is stored: tests and several games at once need folders of their own.</summary>
    public static ApplicationFolders Folders
    {
        get => FoldersOfGame.Value;
        set => FoldersOfGame.Value = value;
    }

    public static IShell Shell
    {
        get => ShellOfGame.Value;
        set => ShellOfGame.Value = value;
    }

    /// <summary>Ends the program after this frame.</summary>
    public static void Quit() => Display.Current.Close();

    private static ApplicationFolders ClaimFolders()
    {
        var own = ApplicationFolders.OfUser(Company, Product);
        var claim = FolderClaim.FirstFree(own);
        Game.Current.Ended += claim.Dispose;
        // The log's file lies in these folders as well, so it is only there after this call.
        if (claim.Folders != own)
            Game.Current.Post(() =>
                GameLog.Current.Warning(
                    $"The game runs already: this copy keeps progress of its own in {claim.Folders.Persistent}."
                )
            );
        return claim.Folders;
    }
}
