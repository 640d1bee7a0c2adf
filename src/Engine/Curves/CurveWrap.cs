namespace Engine;

/// <summary>How a curve goes on outside its keys.</summary>
public enum CurveWrap
{
    /// <summary>With the value of the outermost key.</summary>
    Hold,

    Loop,
    BackAndForth,
}
