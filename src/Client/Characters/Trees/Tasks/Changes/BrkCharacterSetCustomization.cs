using Murvel.Shared.Diagnostics;

namespace Murvel.Client.Characters;

/// <summary>Retired: old trees still load, but it only fails.</summary>
public sealed class BrkCharacterSetCustomization : InstantAction
{
    private bool _deprecationLogged;

    protected override bool Try()
    {
        if (!_deprecationLogged)
            GameLog.Warning("BrkCharacterSetCustomization is the part of deprecated bodyparts v1, v1 will not supported now");
        _deprecationLogged = true;
        return false;
    }
}
