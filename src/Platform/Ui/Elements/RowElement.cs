/*
 * Closes LinearElement over RowLayout, so that Fit acts on the width.
 */
namespace Murvel.Platform.Ui;

public class RowElement : LinearElement<RowLayout>;
