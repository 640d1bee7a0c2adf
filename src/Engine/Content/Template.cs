namespace Engine;

/// <summary>
/// A template is a named static function that builds a tree. Two references are equal when they name the same function.
/// </summary>
public delegate GameObject Template();
