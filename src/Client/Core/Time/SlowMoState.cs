namespace Murvel.Client.Core;

/// <summary>A factor of time that rises to 1 on a parabola: slowly at first, so that the moment lingers.</summary>
internal sealed class SlowMoState
{
    private double _d1Scale;
    private double _d2Scale;

    public bool IsActive { get; private set; }

    public double Scale { get; private set; }

    public void Charge(double startScale, double duration)
    {
        IsActive = true;
        Scale = startScale;
        _d1Scale = 0;
        _d2Scale = 2 * (1 - startScale) / (duration * duration);
    }

    public void Update(double dt)
    {
        if (!IsActive)
            return;

        _d1Scale += _d2Scale * dt;
        Scale += _d1Scale * dt;
        IsActive = Scale < 1;
    }
}
