using Murvel.Client.Core;
using Murvel.Platform.Objects;
using Murvel.Platform.Templates;
using Murvel.Shared.Network;

namespace Murvel.Client.Interface;

/// <summary>Shows or hides its object by the store that the build is made for.</summary>
public sealed class SceneObjectStateSwitcher : Component
{
    [Authored] private PlatformState[] _overrideState = [];

    protected override void OnCreate()
    {
        var store = StoreConfig.ConfiguredSocialType;
        if (Array.Find(_overrideState, entry => entry.Platform == store) is { } state)
            Owner.SetActive(state.IsActive);
    }

    [Authored]
    public sealed class PlatformState
    {
        public TypeSocial Platform { get; set; }

        public bool IsActive { get; set; }
    }
}
