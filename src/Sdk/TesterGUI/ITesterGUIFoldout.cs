namespace Orlith.TesterGUI;

/// <summary>
/// A page of the testers' overlay. Every class that implements it and has a constructor without arguments is found.
/// </summary>
public interface ITesterGUIFoldout
{
    /// <summary>Its heading; the pages stand in the order of their names.</summary>
    string Name { get; }

    /// <summary>When it is first opened after the overlay was.</summary>
    void FillContent(ElementFactory factory);
}

/// <summary>A page that has to do something also while the overlay is shut.</summary>
public interface IStartOnTesterGUIServiceInitialize
{
    /// <summary>When the overlay is first opened.</summary>
    void OnInitialize();

    /// <summary>When the services end.</summary>
    void OnDeinitialize();
}
