namespace Torvik.Ui;

/// <summary>The question or message that any feature can put up.</summary>
public sealed class GenericPopup : PopupWindowSingleton<GenericPopup>;
