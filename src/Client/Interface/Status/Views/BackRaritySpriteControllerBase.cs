using Murvel.Client.Core;
using Murvel.Client.Items;
using Murvel.Platform.Ui;
using Murvel.Shared.Data;

namespace Murvel.Client.Interface;

/// <summary>Gives images or texts the colour of a rarity; they keep their alpha. Clips can call its methods, too.</summary>
public abstract class BackRaritySpriteControllerBase : ControllerBase
{
    protected abstract IReadOnlyList<Graphic> Targets { get; }

    /// <summary>Rarities that pets don't have hide the targets.</summary>
    public void Setup(Rarity rarity)
    {
        foreach (var target in Targets)
        {
            target.Enabled = rarity is >= Rarity.Common and <= Rarity.Mythic;
            target.SetColorWithSaveAlpha(ItemColors.Of(rarity, Stage));
        }
    }

    public void SetCommon() => Setup(Rarity.Common);

    public void SetUncommon() => Setup(Rarity.Uncommon);

    public void SetRare() => Setup(Rarity.Rare);

    public void SetEpic() => Setup(Rarity.Epic);

    public void SetMythic() => Setup(Rarity.Mythic);

    public void Disable()
    {
        foreach (var target in Targets)
            target.Enabled = false;
    }
}
