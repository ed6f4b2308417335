using System.Numerics;
using Murvel.Platform.Mathematics;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Dust that blows one way through the world, however its sheet moves.</summary>
public sealed class SlowingWindWeatherEffect : DustWindWeatherEffect
{
    private static readonly PropertyId WindMatrix = "_WindMatrix";

    /// <summary>Until it is told another.</summary>
    [Authored] private Vector3 _direction = Vector3.UnitZ;

    public override void Init(BattleController battleController)
    {
        base.Init(battleController);
        SetTRSMatrix(Vector3.Zero, _direction);
    }

    public void SetTRSMatrix(Vector3 position, Vector3 direction) =>
        Material.Set(WindMatrix, Matrix.Place(position, Quaternion.Inverse(Angles.LookRotation(direction, Vector3.UnitY)), Vector3.One));
}
