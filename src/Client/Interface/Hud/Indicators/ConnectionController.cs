using Murvel.Platform.Objects;
using Murvel.Platform.Templates;

namespace Murvel.Client.Interface;

/// <summary>An icon that shows while the server doesn't answer.</summary>
public sealed class ConnectionController : HudPart
{
    [Authored] private SceneObject _root;

    protected override void OnUpdate() => _root.SetActive(IsInited && Manager.RequestManager.ServerTimeRequester is { CountFail: > 0 });
}
