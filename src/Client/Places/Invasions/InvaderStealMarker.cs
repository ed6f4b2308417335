using System.Numerics;
using Murvel.Client.Core;
using Murvel.Client.Interface;
using Murvel.Platform.Objects;
using Murvel.Platform.Rendering;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>Floats over an attacker that carries something off, while the player is near.</summary>
public sealed class InvaderStealMarker : PoolItemController
{
    [Authored] private FollowUi _followUi;

    /// <summary>Metres above its head.</summary>
    [Authored] private float _offsetY;

    public void SetupFollowUi(GameManager manager, Camera camera, Transform followObj, float followPositionY)
    {
        InnerInit(manager);
        _followUi.Init(manager, camera);
        _followUi.Follow(followObj, Vector3.UnitY * (followPositionY + _offsetY));
    }

    public override void Prepare() => _followUi.Stop();
}
