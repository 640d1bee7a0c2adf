using Torvik.Combat;
using Torvik.Hero.Attacks;
using Torvik.Items;

namespace Torvik.Hero;

/// <summary>Shows with the player's figure what the player does.</summary>
public sealed partial class PlayerAnimator : NetworkBehaviour, IPlayerAnimator
{
    public const int CombatLayer = 1;
    public const int LowerBodyLayer = 2;

    /// <summary>How fast the figure starts and stops walking, as parts of the rest in a second.</summary>
    private const float MoveBlend = 8;
    private const float StrafeBlend = 6;

    /// <summary>Layers come and go within ten frames of 1/60 s.</summary>
    private const float LayerBlend = 6;

    /// <summary>The speed, in world units a second, at which the feet of the running clip don't slide.</summary>
    private const float StridePace = 5.6f;
    private const float HeldSpeed = .05f;

    /// <summary>World units a second. A slower player pushes against something.</summary>
    private const float LeastSpeed = 1;

    /// <summary>
    /// Degrees by which the head is lifted. Without them, players would see only a helmet from above.
    /// </summary>
    private const float HeadUp = 14;
    private const float MostHaste = .35f;

    private Animator _animator = null!;
    private AnimatorController? _defaultController;
    private IHealth? _health;
    private IMovement? _movement;
    private PlayerAttack? _attack;
    private Backpack? _backpack;
    private float _moveSpeed;
    private Vector2 _strafe;
    private readonly BodyLean _lean = new();
    private float _speed;
    private float _beat;
    private float _pace = 1;
    private float _heldSeconds;
    private float _lostSeconds;
    private bool _isFrozen;
    private bool _canMove = true;

    [Runtime]
    public bool IsAttacking { get; private set; }

    /// <summary>
    /// True while he strikes, as the others in a match are told. They can't see it themselves: the target may stand
    /// elsewhere in their games.
    /// </summary>
    [Networked]
    private partial bool IsStriking { get; set; }

    [Runtime]
    public bool IsTurbo { get; private set; }

    public bool IsDead => _health is { IsDead: true };

    [Runtime]
    public bool ApplyRootMotion
    {
        get => _animator.RootMotion;
        set => _animator.RootMotion = value;
    }

    public void PlayDeadAnimation() => _animator.Play(PlayerAnimatorHashes.Death, fade: .08f);

    public void PlayStunAnimation() => _animator.Set(PlayerAnimatorHashes.Stunned, true);

    public void StopStunAnimation() => _animator.Set(PlayerAnimatorHashes.Stunned, false);

    public void ToggleJump(bool isOn) => _animator.Set(PlayerAnimatorHashes.Jump, isOn);

    public void ToggleFlight(bool isOn)
    {
        _animator.Set(PlayerAnimatorHashes.Flying, isOn);
        if (isOn)
            _animator.Play(PlayerAnimatorHashes.Fly, fade: .08f);
    }

    public void PlayCustomAnimation(string name) => RPC_PlayCustomAnimation(NameId.Hash(name));

    public void Rebind()
    {
        _animator.Rebind();
        _attack?.RefreshAnimatorAttackSpeed();
    }

    public void ToggleAnimator(bool isOn) => _animator.Enabled = isOn;

    public Transform GetBone(J bone) => _animator.Bone(bone);

    public void ToggleTurbo(bool isOn)
    {
        IsTurbo = isOn;
        _animator.Set(PlayerAnimatorHashes.TurboMode, isOn);
    }

    public void SetTurboSpeed(float speed) => _animator.Set(PlayerAnimatorHashes.TurboModeSpeed, speed);

    public void OverrideAttackSpeedMultiplier(float attackSpeed) =>
        _animator.Set(PlayerAnimatorHashes.AttackSpeedMultiplier, attackSpeed);

    /// <summary>Sets how fast the legs go for the distance that is covered.</summary>
    public void OverrideMoveSpeedMultiplier(float speed) => _pace = speed;

    /// <summary>
    /// Lets the figure stand still in the middle of a blow. It makes up for that time, so blows keep their rhythm.
    /// </summary>
    public void Hold(float seconds)
    {
        if (_speed < LeastSpeed)
            _heldSeconds = seconds;
    }

    public void SetAnimatorForceWorkingOnPlayer(float magnitude) =>
        _animator.Set(PlayerAnimatorHashes.ForceWorkingOnPlayer, magnitude);

    public void OverrideAnimator(AnimatorController? controller) =>
        _animator.Controller = controller ?? _defaultController;

    public void FreezePlayer()
    {
        _isFrozen = true;
        _animator.Speed = 0;
        ToggleMovementAnimation(false);
    }

    public void UnFreezePlayer()
    {
        _isFrozen = false;
        _lostSeconds = _heldSeconds = 0;
        _animator.Speed = 1;
        ToggleMovementAnimation(true);
    }

    public void ToggleMovementAnimation(bool isOn)
    {
        _canMove = isOn;
        _moveSpeed = 0;
        ShowWalk();
    }

    /// <summary>Lets the figure show another view of the game, for example in a menu.</summary>
    public void Change(int id)
    {
        _animator.Set(PlayerAnimatorHashes.Id, id);
        _animator.Fire(PlayerAnimatorHashes.Change);
    }

    /// <summary>Shows one frame. The figure calls it by itself.</summary>
    public void Move(bool isMoving)
    {
        var part = Math.Clamp(Time.Delta * MoveBlend, 0, 1);
        _moveSpeed += ((isMoving ? 1 : 0) - _moveSpeed) * part;

        IsAttacking = !IsDead && (IsFollowing ? IsStriking : _attack is { IsAttacking: true });
        _animator.Set(PlayerAnimatorHashes.Attacking, IsAttacking);
        if (_canMove)
            ShowWalk();

        // A frenzy goes on while the player lies on the ground or reels, but he doesn't dig then.
        var isStriking = IsAttacking || IsTurbo && _attack is { CanAttack: true };
        BlendLayer(CombatLayer, isStriking);
        KeepBeat();
        KeepStep(isMoving);
        BlendLayer(LowerBodyLayer, isStriking && isMoving && _speed > LeastSpeed);
    }

    protected override void OnCreate()
    {
        _animator = GetInChildren<Animator>()!;
        _defaultController = _animator.Controller;
        _health = Get<IHealth>();
        _movement = Get<IMovement>();
        _attack = Get<PlayerAttack>();
        _backpack = GetInChildren<Backpack>(inactive: true);
    }

    protected override void OnEnable() => _animator.Posing += Adjust;

    protected override void OnDisable() => _animator.Posing -= Adjust;

    /// <summary>
    /// Moves the figure. Without this check, another player whose line is dead would run on the spot until his game is
    /// given up.
    /// </summary>
    protected override void OnFrame() => Move(_movement is { IsMoving: true } && (!IsFollowing || _speed > LeastSpeed));

    protected override void NetworkTick() => IsStriking = IsAttacking;

    [Rpc(From.All, To.All)]
    private void PlayCustomAnimation(int hash) => _animator.Play(new NameId(hash));

    private void Adjust(Pose pose)
    {
        if (IsDead)
            return;

        _lean.Apply(pose);
        // The more the body bends, the further the head comes up.
        pose[J.Head].X -= HeadUp + Math.Max(0, pose[J.Hips].X + pose[J.Chest].X) * .4f;
    }

    private void BlendLayer(int layer, bool isShown) =>
        _animator.SetWeight(
            layer,
            Numbers.MoveTowards(_animator.GetWeight(layer), isShown ? 1 : 0, LayerBlend * Time.Delta)
        );

    private void KeepBeat()
    {
        if (_isFrozen || Time.Delta <= 0)
            return;

        // The figure has played at this speed for the last frame, which may have been much longer or shorter than
        // usual.
        _lostSeconds = Math.Max(0, _lostSeconds + (1 - _animator.Speed) * _beat);
        _beat = Time.Delta;
        _heldSeconds -= Time.Delta;
        _animator.Speed = _heldSeconds > 0 ? HeldSpeed : 1 + Math.Min(MostHaste, _lostSeconds / Time.Delta);
    }

    /// <summary>Fits the speed of the legs to the ground, so that the feet don't slide.</summary>
    private void KeepStep(bool isMoving)
    {
        if (Time.Delta <= 0)
            return;

        _lean.Update(Transform, _backpack?.PercentOfCapacity ?? 0, Time.Delta);
        _speed = _lean.Velocity.Length();
        var pace = isMoving ? Math.Clamp(_speed / StridePace, .6f, 2) : .5f;
        _animator.Set(PlayerAnimatorHashes.MovementSpeedMultiplier, pace * _pace);
    }

    private void ShowWalk()
    {
        var axes = new Vector2(0, Math.Clamp(_moveSpeed, 0, 1));
        if (_canMove && _movement is { CurrentLookAtMode: PlayerLookAtMode.AttackThenMove })
            axes = Strafe();
        _animator.Set(PlayerAnimatorHashes.MoveAxisX, axes.X);
        _animator.Set(PlayerAnimatorHashes.MoveAxisY, axes.Y);
    }

    private Vector2 Strafe()
    {
        var local = Transform.ToLocalDirection(_movement!.Way);
        _strafe.X = Numbers.MoveTowards(_strafe.X, local.X, Time.Delta * StrafeBlend);
        _strafe.Y = Numbers.MoveTowards(_strafe.Y, local.Z, Time.Delta * StrafeBlend);
        return _strafe;
    }
}
