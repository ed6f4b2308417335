using System.Numerics;

namespace Murvel.Client.Places;

/// <summary>Somebody's place on the <see cref="LocationGrid"/>. Its owner moves it, and resets it when it goes.</summary>
public abstract class GridPosition
{
    public abstract void SetPosition(Vector3 position);

    public abstract void Reset();
}
