using Murvel.Client.Core;
using Murvel.Platform.Templates;

namespace Murvel.Client.Places;

/// <summary>An object that shows a kind of weather; the scene's light switches and fades it.</summary>
public class WeatherEffect : ControllerBase
{
    [Authored] public WeatherType Type { get; private set; }

    public virtual bool IsPlaying => Owner.ActiveSelf;

    public virtual void Init(BattleController battleController)
    {
    }

    public virtual void Play() => Owner.SetActive(true);

    /// <summary>From 0 to 1 while the weather sets in.</summary>
    public virtual void UpdatePower(float power)
    {
    }

    public virtual void Stop() => Owner.SetActive(false);
}
