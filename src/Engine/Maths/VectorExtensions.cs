/*
 * Builds new vectors out of the components of a Vector3 and zeros, and leaves the given vector as
 * it is. The letters after As name, from left to right, what goes into X, Y and Z of the result,
 * so a letter tells the source and its position tells the target. Two letters give a Vector2,
 * three a Vector3. No method calls another, changes a sign or normalizes, so the length of the
 * result may differ from that of the source. The examples below start from (3, 5, 7).
 */
namespace Engine;

/// <summary>Parts of a vector in another order: <c>AsX0Z</c> is (x, 0, z), <c>AsXZ</c> is (x, z).</summary>
public static class VectorExtensions
{
    /// <summary>
    /// A letter may come twice: (3, 5, 7) gives (3, 3), and Y and Z are lost.
    /// </summary>
    public static Vector2 AsXX(this Vector3 vector) => new(vector.X, vector.X);

    public static Vector2 AsXY(this Vector3 vector) => new(vector.X, vector.Y);

    /// <summary>
    /// Z of the source lands in Y of the result: (3, 5, 7) becomes (3, 7). Code that reads the
    /// result has to take its Y as depth, not as height.
    /// </summary>
    public static Vector2 AsXZ(this Vector3 vector) => new(vector.X, vector.Z);

    public static Vector2 AsX0(this Vector3 vector) => new(vector.X, 0);

    public static Vector2 AsYX(this Vector3 vector) => new(vector.Y, vector.X);

    public static Vector2 AsYY(this Vector3 vector) => new(vector.Y, vector.Y);

    public static Vector2 AsYZ(this Vector3 vector) => new(vector.Y, vector.Z);

    public static Vector2 AsY0(this Vector3 vector) => new(vector.Y, 0);

    /// <summary>
    /// The same two components as in AsXZ, but swapped: (7, 3). Mixing up the two mirrors a place
    /// on the ground at the diagonal.
    /// </summary>
    public static Vector2 AsZX(this Vector3 vector) => new(vector.Z, vector.X);

    public static Vector2 AsZY(this Vector3 vector) => new(vector.Z, vector.Y);

    public static Vector2 AsZZ(this Vector3 vector) => new(vector.Z, vector.Z);

    public static Vector2 AsZ0(this Vector3 vector) => new(vector.Z, 0);

    /// <summary>
    /// The zero comes first here, so X moves into Y: (0, 3), where AsX0 gives (3, 0).
    /// </summary>
    public static Vector2 As0X(this Vector3 vector) => new(0, vector.X);

    public static Vector2 As0Y(this Vector3 vector) => new(0, vector.Y);

    public static Vector2 As0Z(this Vector3 vector) => new(0, vector.Z);

    /// <summary>
    /// The result lies on the diagonal of the three axes, and its length is that of X times the
    /// root of 3.
    /// </summary>
    public static Vector3 AsXXX(this Vector3 vector) => new(vector.X, vector.X, vector.X);

    public static Vector3 AsXXY(this Vector3 vector) => new(vector.X, vector.X, vector.Y);

    public static Vector3 AsXXZ(this Vector3 vector) => new(vector.X, vector.X, vector.Z);

    public static Vector3 AsXX0(this Vector3 vector) => new(vector.X, vector.X, 0);

    public static Vector3 AsXYX(this Vector3 vector) => new(vector.X, vector.Y, vector.X);

    public static Vector3 AsXYY(this Vector3 vector) => new(vector.X, vector.Y, vector.Y);

    public static Vector3 AsXY0(this Vector3 vector) => new(vector.X, vector.Y, 0);

    public static Vector3 AsXZX(this Vector3 vector) => new(vector.X, vector.Z, vector.X);

    /// <summary>
    /// Swaps Y and Z: (3, 7, 5). Doing it twice gives the first vector back. A single swap also
    /// turns a right-handed set of axes into a left-handed one.
    /// </summary>
    public static Vector3 AsXZY(this Vector3 vector) => new(vector.X, vector.Z, vector.Y);

    public static Vector3 AsXZZ(this Vector3 vector) => new(vector.X, vector.Z, vector.Z);

    public static Vector3 AsXZ0(this Vector3 vector) => new(vector.X, vector.Z, 0);

    public static Vector3 AsX0X(this Vector3 vector) => new(vector.X, 0, vector.X);

    public static Vector3 AsX0Y(this Vector3 vector) => new(vector.X, 0, vector.Y);

    /// <summary>
    /// Flattens onto the plane where Y is 0. A direction gets shorter by it: (0.6, 0.8, 0) becomes
    /// (0.6, 0, 0), of length 0.6. One that points straight up becomes zero, so check the length
    /// before dividing by it.
    /// </summary>
    public static Vector3 AsX0Z(this Vector3 vector) => new(vector.X, 0, vector.Z);

    /// <summary>
    /// Keeps X in its place. The sum of AsX00, As0Y0 and As00Z is the whole vector again.
    /// </summary>
    public static Vector3 AsX00(this Vector3 vector) => new(vector.X, 0, 0);

    public static Vector3 AsYXX(this Vector3 vector) => new(vector.Y, vector.X, vector.X);

    public static Vector3 AsYXY(this Vector3 vector) => new(vector.Y, vector.X, vector.Y);

    public static Vector3 AsYXZ(this Vector3 vector) => new(vector.Y, vector.X, vector.Z);

    public static Vector3 AsYX0(this Vector3 vector) => new(vector.Y, vector.X, 0);

    public static Vector3 AsYYX(this Vector3 vector) => new(vector.Y, vector.Y, vector.X);

    public static Vector3 AsYYY(this Vector3 vector) => new(vector.Y, vector.Y, vector.Y);

    public static Vector3 AsYYZ(this Vector3 vector) => new(vector.Y, vector.Y, vector.Z);

    public static Vector3 AsYY0(this Vector3 vector) => new(vector.Y, vector.Y, 0);

    /// <summary>
    /// Moves all three round by one place: (5, 7, 3). Three times in a row gives the first vector
    /// back, and AsZXY undoes it in one step.
    /// </summary>
    public static Vector3 AsYZX(this Vector3 vector) => new(vector.Y, vector.Z, vector.X);

    public static Vector3 AsYZY(this Vector3 vector) => new(vector.Y, vector.Z, vector.Y);

    public static Vector3 AsYZZ(this Vector3 vector) => new(vector.Y, vector.Z, vector.Z);

    public static Vector3 AsYZ0(this Vector3 vector) => new(vector.Y, vector.Z, 0);

    public static Vector3 AsY0X(this Vector3 vector) => new(vector.Y, 0, vector.X);

    public static Vector3 AsY0Y(this Vector3 vector) => new(vector.Y, 0, vector.Y);

    public static Vector3 AsY0Z(this Vector3 vector) => new(vector.Y, 0, vector.Z);

    public static Vector3 AsY00(this Vector3 vector) => new(vector.Y, 0, 0);

    public static Vector3 AsZXX(this Vector3 vector) => new(vector.Z, vector.X, vector.X);

    /// <summary>
    /// The turn the other way round: (7, 3, 5). Like AsYZX it keeps both the length and the
    /// handedness.
    /// </summary>
    public static Vector3 AsZXY(this Vector3 vector) => new(vector.Z, vector.X, vector.Y);

    public static Vector3 AsZXZ(this Vector3 vector) => new(vector.Z, vector.X, vector.Z);

    public static Vector3 AsZX0(this Vector3 vector) => new(vector.Z, vector.X, 0);

    /// <summary>
    /// Swaps X and Z and keeps Y, so it is its own inverse: (7, 5, 3).
    /// </summary>
    public static Vector3 AsZYX(this Vector3 vector) => new(vector.Z, vector.Y, vector.X);

    public static Vector3 AsZYY(this Vector3 vector) => new(vector.Z, vector.Y, vector.Y);

    public static Vector3 AsZYZ(this Vector3 vector) => new(vector.Z, vector.Y, vector.Z);

    public static Vector3 AsZY0(this Vector3 vector) => new(vector.Z, vector.Y, 0);

    public static Vector3 AsZZX(this Vector3 vector) => new(vector.Z, vector.Z, vector.X);

    public static Vector3 AsZZY(this Vector3 vector) => new(vector.Z, vector.Z, vector.Y);

    public static Vector3 AsZZZ(this Vector3 vector) => new(vector.Z, vector.Z, vector.Z);

    public static Vector3 AsZZ0(this Vector3 vector) => new(vector.Z, vector.Z, 0);

    /// <summary>
    /// Drops the height and swaps the other two: (7, 0, 3). This is a mirroring and no quarter
    /// turn, for which one of the two would need its sign changed.
    /// </summary>
    public static Vector3 AsZ0X(this Vector3 vector) => new(vector.Z, 0, vector.X);

    public static Vector3 AsZ0Y(this Vector3 vector) => new(vector.Z, 0, vector.Y);

    public static Vector3 AsZ0Z(this Vector3 vector) => new(vector.Z, 0, vector.Z);

    public static Vector3 AsZ00(this Vector3 vector) => new(vector.Z, 0, 0);

    public static Vector3 As0XX(this Vector3 vector) => new(0, vector.X, vector.X);

    public static Vector3 As0XY(this Vector3 vector) => new(0, vector.X, vector.Y);

    public static Vector3 As0XZ(this Vector3 vector) => new(0, vector.X, vector.Z);

    /// <summary>
    /// Moves X into Y: (0, 3, 0). For the height alone use As0Y0, which gives (0, 5, 0).
    /// </summary>
    public static Vector3 As0X0(this Vector3 vector) => new(0, vector.X, 0);

    public static Vector3 As0YX(this Vector3 vector) => new(0, vector.Y, vector.X);

    public static Vector3 As0YY(this Vector3 vector) => new(0, vector.Y, vector.Y);

    public static Vector3 As0YZ(this Vector3 vector) => new(0, vector.Y, vector.Z);

    public static Vector3 As0Y0(this Vector3 vector) => new(0, vector.Y, 0);

    public static Vector3 As0ZX(this Vector3 vector) => new(0, vector.Z, vector.X);

    public static Vector3 As0ZY(this Vector3 vector) => new(0, vector.Z, vector.Y);

    public static Vector3 As0ZZ(this Vector3 vector) => new(0, vector.Z, vector.Z);

    public static Vector3 As0Z0(this Vector3 vector) => new(0, vector.Z, 0);

    /// <summary>
    /// X ends up in Z: (0, 0, 3), while As00Z leaves Z where it was: (0, 0, 7).
    /// </summary>
    public static Vector3 As00X(this Vector3 vector) => new(0, 0, vector.X);

    public static Vector3 As00Y(this Vector3 vector) => new(0, 0, vector.Y);

    public static Vector3 As00Z(this Vector3 vector) => new(0, 0, vector.Z);
}
