/*
 * Holds the padding and spacing of one state; Apply writes both to the layout and Take reads both
 * back, so a new property belongs in the two methods alike.
 */
using Murvel.Platform.Ui;

namespace Murvel.Client.Interface;

/// <summary>Spaces a row or column by state.</summary>
public sealed class StateLayoutGroup : StateElement<LinearLayout, StateLayoutGroupInfo>;

public sealed class StateLayoutGroupInfo : StateInfo<LinearLayout>
{
    public Edges Padding { get; set; }

    public float Spacing { get; set; }

    public override void Apply(LinearLayout target) => (target.Spacing, target.Padding) = (Spacing, Padding);

    public override void Take(LinearLayout target) => (Spacing, Padding) = (target.Spacing, target.Padding);
}
