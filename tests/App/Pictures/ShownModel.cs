namespace Torvik.App.Tests;

/// <summary>A model that content offers, in the colour that belongs to it.</summary>
public readonly record struct ShownModel(Model Model, Color Tint);
