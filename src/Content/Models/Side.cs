namespace Torvik.Content.Models;

/// <summary>The joints of one half of a body. The right hand is at -x.</summary>
internal readonly record struct Side(float Sign, J Arm, J Forearm, J Hand, J Leg, J Shin, J Foot)
{
    public static readonly Side Right = new(-1, J.ArmR, J.ForeR, J.HandR, J.LegR, J.ShinR, J.FootR);
    public static readonly Side Left = new(1, J.ArmL, J.ForeL, J.HandL, J.LegL, J.ShinL, J.FootL);
    public static readonly Side[] Both = [Right, Left];
}
