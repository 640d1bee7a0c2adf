namespace Engine;

/// <summary>One direction of a link, between the cells at its ends.</summary>
internal readonly record struct NavJump(int From, int To, NavLink Link);
