namespace Torvik.Combat;

/// <summary>How a blow of the pickaxe felt.</summary>
/// <param name="IsHard">True if little came off.</param>
/// <param name="IsSuperHard">True if no pickaxe would make it easier.</param>
public readonly record struct MineableHitInfo(bool IsHard, bool IsSuperHard)
{
    public static MineableHitInfo Empty => default;
}

/// <summary>How a blow felt that may have been the last one.</summary>
public readonly record struct DestructableMineableHitInfo(MineableHitInfo BaseHitInfo, bool IsDestroyed)
{
    public DestructableMineableHitInfo(bool isHard, bool isSuperHard, bool isDestroyed)
        : this(new MineableHitInfo(isHard, isSuperHard), isDestroyed) { }

    public static DestructableMineableHitInfo Empty => default;

    public bool IsHard => BaseHitInfo.IsHard;

    public bool IsSuperHard => BaseHitInfo.IsSuperHard;

    public static explicit operator MineableHitInfo(DestructableMineableHitInfo info) => info.BaseHitInfo;
}
