namespace System.Runtime.CompilerServices;

/// <summary>The compiler needs it for records; this old platform has none.</summary>
internal static class IsExternalInit;
