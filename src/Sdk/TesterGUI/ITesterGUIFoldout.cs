namespace Orlith.TesterGUI;

/// <summary>
/// A page of the testers' overlay. Every class that implements it and has a constructor without arguments is found.
/// </summary>
public interface ITesterGUIFoldout
{
    /// <summary>The heading. The pages are sorted by it.</summary>
    string Name { get; }

    /// <summary>Fills the page. This is called when the page is first opened after the overlay was opened.</summary>
    void FillContent(ElementFactory factory);
}

/// <summary>Something that a page does while the overlay is shut, too.</summary>
public interface IStartOnTesterGUIServiceInitialize
{
    /// <summary>Called when the overlay is first opened.</summary>
    void OnInitialize();

    /// <summary>Called when the services end.</summary>
    void OnDeinitialize();
}
