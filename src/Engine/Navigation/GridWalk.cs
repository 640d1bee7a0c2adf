/*
 * Steps through grid cells by comparing how far along the line, as a share from 0 to 1, the next
 * border lies on X and on Z, and crossing the nearer one. The constructor works out both shares
 * and counts the columns and rows to go; each Next uses up one of them. Next changes the struct
 * itself, so a call on a copy doesn't advance the caller's walk.
 */
namespace Engine;

/// <summary>The cells that a straight line crosses, one border at a time.</summary>
internal struct GridWalk
{
    private readonly int _directionX;
    private readonly int _directionZ;
    private readonly float _strideX;
    private readonly float _strideZ;
    private float _borderX;
    private float _borderZ;
    private int _leftX;
    private int _leftZ;

    public GridWalk(NavGrid grid, int cell, Vector3 from, Vector3 to)
    {
        int x = grid.X(cell);
        int z = grid.Z(cell);
        (_directionX, _strideX, _borderX) = Start(grid, from.X - grid.Min.X, to.X - from.X, x);
        (_directionZ, _strideZ, _borderZ) = Start(grid, from.Z - grid.Min.Z, to.Z - from.Z, z);
        // The walk ends by these counts, not by the share, so rounding in the borders can't add or
        // drop a step.
        _leftX = Math.Abs(grid.Column(to.X) - x);
        _leftZ = Math.Abs(grid.Row(to.Z) - z);
    }

    /// <param name="direction">The direction in which the line leaves the cell.</param>
    /// <param name="share">How much of the line lies behind.</param>
    /// <returns>False in the last cell.</returns>
    public bool Next(out int direction, out float share)
    {
        direction = 0;
        share = 1;
        if (_leftX <= 0 && _leftZ <= 0)
            return false;
        // The tolerance is a share of the line, not a distance. Both axes need a cell left, or the
        // diagonal step would overshoot one of them.
        if (_leftX > 0 && _leftZ > 0 && MathF.Abs(_borderX - _borderZ) < 1e-5f)
            return CrossCorner(out direction, out share);
        // An axis that is used up no longer competes, however near its next border seems.
        bool isX = _leftZ <= 0 || _leftX > 0 && _borderX < _borderZ;
        if (isX)
        {
            direction = _directionX > 0 ? NavGrid.PlusX : NavGrid.MinusX;
            share = _borderX;
            _borderX += _strideX;
            _leftX--;
        }
        else
        {
            direction = _directionZ > 0 ? NavGrid.PlusZ : NavGrid.MinusZ;
            share = _borderZ;
            _borderZ += _strideZ;
            _leftZ--;
        }
        return true;
    }

    /// <summary>Goes through the very point where four cells meet, touching neither neighbour.</summary>
    private bool CrossCorner(out int direction, out float share)
    {
        direction = NavGrid.Diagonal(_directionX, _directionZ);
        share = _borderX;
        _borderX += _strideX;
        _borderZ += _strideZ;
        _leftX--;
        _leftZ--;
        return true;
    }

    private static (int Direction, float Stride, float Border) Start(NavGrid grid, float at, float length, int cell)
    {
        int direction = length > 0 ? 1 : -1;
        // Avoids dividing by zero; the huge border lets the other axis go first.
        if (length == 0)
            return (direction, float.MaxValue, float.MaxValue);
        // With cells of 0.5, at 1.2 in cell 2 and length 2, the border is 0.3 away: share 0.15,
        // then 0.25 more for each cell.
        float border = direction > 0 ? (cell + 1) * grid.Cell - at : at - cell * grid.Cell;
        return (direction, grid.Cell / MathF.Abs(length), border / MathF.Abs(length));
    }
}
