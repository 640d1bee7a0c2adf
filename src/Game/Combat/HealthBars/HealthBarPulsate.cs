namespace Torvik.Combat;

/// <summary>Lets a bar beat like a heart while little health is left.</summary>
public sealed class HealthBarPulsate : Component
{
    private bool _isPulsating;
    private float _timer;

    /// <summary>Seconds for each beat.</summary>
    public float PulsateDuration { get; set; } = 0.5f;

    /// <summary>The size in the course of a beat.</summary>
    public Curve PulsateCurve { get; set; } = Curve.Smooth((0, 1), (0.3f, 1.08f), (1, 1));
    public required HealthBar HealthBar { get; init; }
    public float HealthPercentToPulsate { get; set; } = 0.25f;

    protected override void OnFrame()
    {
        if (HealthBar.MaxHealth > 0 && HealthBar.CurrentHealth <= HealthBar.MaxHealth * HealthPercentToPulsate)
        {
            _isPulsating = true;
            _timer += Time.Delta;
            Transform.LocalScale = new Vector3(PulsateCurve.At(_timer / PulsateDuration));
            if (_timer > PulsateDuration)
                _timer = 0;
            return;
        }

        if (!_isPulsating)
            return;
        _isPulsating = false;
        _timer = 0;
        Transform.LocalScale = Vector3.One;
    }
}
