using Orlith.TesterGUI;
using Torvik.Controls;
using Torvik.Followers;
using Torvik.Hero.Attacks;
using Torvik.Hero.Controls;

namespace Torvik.Hero;

/// <summary>
/// Walks the player by the stick, seen from the camera, and turns him to where he goes or to the enemy whom he fights.
/// In a match his own game does so, and the others see the pose and these numbers. A character with a
/// <see cref="NavMeshMovement"/> goes where that leads, with the same legs.
/// </summary>
public sealed partial class PlayerMovement : NetworkTransform, IPlayerMovement
{
    /// <summary>The least squared length of the direction that counts as walking.</summary>
    private const float LeastWalk = .1f;
    private const float StandingGravity = -9.81f;

    /// <summary>The least part of the speed that slowing effects leave.</summary>
    private const float SlowestPart = .1f;

    /// <summary>The part of the speed with which the player sets off and turns about.</summary>
    private const float FirstStep = .45f;

    /// <summary>
    /// The cosine of the angle within which the stick still counts as pointing in the same direction.
    /// </summary>
    private const float SameWay = .8f;

    /// <summary>Seconds. A player who still holds the old direction after them means it.</summary>
    private const float LongestOldWay = 1.5f;

    private PlayerFacade? _player;
    private IPlayerAnimator? _animator;
    private NavMeshMovement? _ownHead;
    private PlayerAttackRangeDetector? _detector;
    private WallGlide _glide = null!;
    private Routine? _script;
    private Vector2 _stick;
    private Vector2 _oldWay;
    private float _oldWayTime;
    private Vector3 _direction;
    private Vector3 _force;
    private Vector3 _velocity;
    private bool _isMoving;
    private bool _isCarried;

    /// <summary>The part of a turn that is done in a second, as a multiple of what is left of it.</summary>
    public float RotationSpeed { get; set; } = 16;

    public float DefaultSpeed { get; set; } = 7.5f;

    /// <summary>The part of the speed that is left while striking. It is enough to get away from an attacker.</summary>
    public float MiningSpeed { get; set; } = .87f;

    public float SpeedTransitionSmoothing { get; set; } = 5;

    /// <summary>How fast the player falls, in world units a second.</summary>
    public float GravityForce { get; set; } = StandingGravity;

    public PlayerMoveType Type { get; set; }

    public bool AimTarget { get; set; }

    [Runtime]
    public CharacterController CharacterController { get; private set; } = null!;

    [Runtime]
    public InputAction MovementInput { get; private set; } = null!;

    [Runtime]
    public float DefaultSpeedTransitionSmoothing { get; private set; }

    /// <summary>The walking speed with all that the player wears.</summary>
    [Runtime]
    public float TotalMoveSpeed { get; set; }

    /// <summary>The present speed, on its way to the wanted one.</summary>
    [Runtime]
    [DisableEdit(CanToggle = true)]
    public float MovementSpeed { get; set; }

    [Runtime]
    public float SpeedMultiplier { get; private set; }

    [Runtime]
    public PlayerLookAtMode CurrentLookAtMode { get; private set; }

    public bool IsMoving => IsSpawned ? IsWalking : _isMoving;

    /// <summary>True if the stick is off its middle, as the others in a match are told.</summary>
    [Networked]
    public partial bool IsWalking { get; private set; }

    [Networked]
    public partial bool IsGrounded { get; private set; }

    /// <summary>The speed in a match, in world units a second.</summary>
    [Networked]
    public partial Vector3 Velocity { get; private set; }

    public Vector2 MoveDirection => IsFollowing ? Steered : _stick;

    public Vector3 Way => IsFollowing ? new(Steered.X, 0, Steered.Y) : _direction;

    /// <summary>The direction over the ground in which the stick points, as the others in a match are told.</summary>
    [Networked]
    private partial Vector2 Steered { get; set; }

    private bool IsLedByStick => HasInputAuthority && _ownHead is null;

    public event Action? OnJoystickMoved;
    public event Action? StartMoving;
    public event Action? StopMoving;

    public event Action? Warped;

    public event Action? MoveToFinished;

    public void SetLookAtMode(PlayerLookAtMode mode) => CurrentLookAtMode = mode;

    public void AddAdditionalMoveSpeedPercent(float percent) => SpeedMultiplier += percent;

    public void ResetAdditionalMoveSpeedPercent() => SpeedMultiplier = 0;

    public void EnablePlayerMovement() => Type = PlayerMoveType.Joystick;

    public void DisablePlayerMovement() => Type = PlayerMoveType.Stay;

    public void TogglePlayerMovement() =>
        Type = Type switch
        {
            PlayerMoveType.Joystick => PlayerMoveType.Stay,
            PlayerMoveType.Stay => PlayerMoveType.Joystick,
            _ => Type,
        };

    public void EnableJoystick()
    {
        if (!IsLedByStick)
            return;
        JoystickRoot.Current?.EnableOnScreenJoystick();
        MovementInput.Enable();
    }

    public void DisableJoystick()
    {
        _stick = default;
        // In this game the same stick serves all diggers of a match: only the player's own may switch it off.
        if (!IsLedByStick)
            return;
        MovementInput.Disable();
        JoystickRoot.Current?.DisableOnScreenJoystick();
    }

    public void EnableCharacterController() => CharacterController.Enabled = true;

    public void DisableCharacterController() => CharacterController.Enabled = false;

    public void SetTargetRotation(Quaternion rotation) => Transform.Rotation = rotation;

    public void SetExternalForce(Vector3 force) => _force = force;

    public void Rise(float height)
    {
        CharacterController.Move(new(0, height, 0));
        _isCarried = true;
    }

    public void ResetMotion()
    {
        _stick = default;
        _force = default;
    }

    public void ForgetWay()
    {
        _oldWay = MovementInput.ReadVector();
        _oldWayTime = 0;
    }

    public void Warp(Vector3 position)
    {
        // The game that steers the player asks for the new place; the game that decides over him puts him there.
        if (IsSpawned && HasInputAuthority)
            RPC_TeleportToPosition(position);
        else if (!IsSpawned)
            Transform.Position = position;
        if (IsLedByStick)
            CameraRig.Main?.Settle();
        Warped?.Invoke();
    }

    public void MoveTo(Transform target, float seconds = .2f)
    {
        Type = PlayerMoveType.Script;
        CharacterController.Enabled = false;
        _script?.Stop();
        _script = Run(Walk(target, seconds));
    }

    public void RestorePlayerControl()
    {
        Type = PlayerMoveType.Joystick;
        _script?.Stop();
        CharacterController.Enabled = true;
        Transform.SetParent(null);
    }

    protected override void OnCreate()
    {
        CharacterController = Need<CharacterController>();
        _glide = new WallGlide(CharacterController);
        MovementInput = MainInput.Current.Player.Movement;
        _player = Get<PlayerFacade>();
        _animator = Get<IPlayerAnimator>();
        _ownHead = Get<NavMeshMovement>();
        _detector = GetInChildren<PlayerAttackRangeDetector>();
        DefaultSpeedTransitionSmoothing = SpeedTransitionSmoothing;
        TotalMoveSpeed = MovementSpeed = DefaultSpeed;
    }

    protected override void OnStart() => EnableJoystick();

    protected override void OnDisable() => _isMoving = false;

    protected override void OnFrame()
    {
        base.OnFrame();
        if (!HasStateAuthority)
            return;

        var before = Transform.Position;
        Advance();
        if (Time.Delta > 0)
            _velocity = (Transform.Position - before) / Time.Delta;
    }

    protected override void NetworkTick()
    {
        if (IsSpawned && Enabled)
        {
            Runner!.TryGetInput<NetworkInputData>(Object!.InputAuthority, out var input);
            (IsWalking, Steered) = (input.IsMoving, input.Direction);
            IsGrounded = CharacterController.IsGrounded;
            Velocity = _velocity;
        }
        base.NetworkTick();
    }

    [Rpc(From.InputAuthority, To.StateAuthority)]
    private void TeleportToPosition(Vector3 position) => Teleport(position);

    private void Advance()
    {
        ReadStick();
        if (Type == PlayerMoveType.Joystick)
            WalkByStick();
        else if (Type == PlayerMoveType.Stay)
            _direction = default;
        Move(new Vector3(0, StandingGravity * Time.Delta, 0), 1, _force);
        _isCarried = false;
        TellStatus();
    }

    private void ReadStick()
    {
        if (Type == PlayerMoveType.Script || _ownHead is null && !MovementInput.IsEnabled)
            return;

        // The stick is also read while the player can't walk: a key that is let go then counts as a new one afterwards.
        var way = _ownHead?.FindWay() ?? ReadNewWay();
        _stick = _player is { Control.IsLocked: true } ? default : way;
        if (_stick != default)
            OnJoystickMoved?.Invoke();
    }

    private Vector2 ReadNewWay()
    {
        var way = MovementInput.ReadVector();
        if (_oldWay == default)
            return way;

        if (_player is not { Control.IsLocked: true })
            _oldWayTime += Time.Delta;
        var isOld = Vector2.Dot(way, _oldWay) > SameWay * way.Length() * _oldWay.Length();
        if (isOld && _oldWayTime < LongestOldWay)
            return default;

        _oldWay = default;
        return way;
    }

    private void WalkByStick()
    {
        var wanted = _animator is { IsAttacking: true } ? TotalMoveSpeed * MiningSpeed : TotalMoveSpeed;
        wanted *= Math.Max(SlowestPart, 1 + SpeedMultiplier);
        var way = _ownHead is null ? SeenFromCamera(_stick) : new Vector3(_stick.X, 0, _stick.Y);
        if (_direction == default || Vector3.Dot(way, _direction) < -.1f)
            MovementSpeed = Math.Min(MovementSpeed, wanted * FirstStep);
        MovementSpeed = Numbers.MoveTowards(MovementSpeed, wanted, SpeedTransitionSmoothing * Time.Delta);
        _direction = way;
        Move(_direction, MovementSpeed);
        if (_direction != default && _force == default)
            _glide.Help(_direction, MovementSpeed, stepsAside: _animator is not { IsAttacking: true });
        FaceWay();
    }

    /// <summary>The direction over the ground in which the stick points, of length 1.</summary>
    internal static Vector3 SeenFromCamera(Vector2 stick)
    {
        var way = new Vector3(stick.X, 0, stick.Y);
        if (Camera.Main is { } camera)
            way = camera.Transform.ToWorldDirection(way);
        return way.Flat().Normalized();
    }

    private void Move(Vector3 direction, float speed, Vector3 force = default)
    {
        var fall = CharacterController.IsGrounded ? direction.Y * speed : GravityForce;
        if (_isCarried)
            fall = 0;
        var motion = new Vector3(direction.X * speed + force.X, fall, direction.Z * speed + force.Z);
        if (motion != default)
            CharacterController.Move(motion * Time.Delta);
    }

    private void FaceWay()
    {
        var way = FindWayToFace();
        if (way == default)
            return;

        var part = Math.Min(1, Time.Delta * RotationSpeed);
        Transform.Rotation = Quaternion.Slerp(Transform.Rotation, Angles.Look(way), part);
    }

    private Vector3 FindWayToFace()
    {
        var isStanding = _stick == default;
        if (_detector is null || !isStanding && CurrentLookAtMode == PlayerLookAtMode.MoveThenAttack)
            return _direction;
        if (AimTarget && _detector.IsEnemyDetectedInFieldOfView)
            return WayTo(_detector.ClosestEnemy);
        return isStanding ? WayTo(_detector.ClosestRock) : _direction;
    }

    private Vector3 WayTo(Transform? target) =>
        target is null ? default : (target.Position - Transform.Position).Flat().Normalized();

    private void TellStatus()
    {
        var isMoving = _direction.LengthSquared() > LeastWalk;
        if (isMoving == _isMoving)
            return;

        _isMoving = isMoving;
        (isMoving ? StartMoving : StopMoving)?.Invoke();
    }

    private IEnumerator<Wait> Walk(Transform target, float seconds)
    {
        var (from, facing) = (Transform.Position, Transform.Rotation);
        var way = new TravelTo(from, target, seconds);
        while (way.Part < 1)
        {
            _stick = Vector2.UnitY;
            _direction = (target.Position - from).Flat().Normalized();
            way.Step();
            Transform.Position = way.Position;
            Transform.Rotation = Quaternion.Slerp(facing, target.Rotation, way.Part);
            yield return Wait.Frame;
        }
        _stick = default;
        _direction = default;
        if (Type == PlayerMoveType.Script)
            Type = PlayerMoveType.Stay;
        MoveToFinished?.Invoke();
    }
}
