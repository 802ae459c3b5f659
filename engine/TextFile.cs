namespace Orvelund.Engine;

/// <summary>Any text: a table, a list of names.</summary>
public sealed class TextFile(string text) : Asset { public readonly string Text = text; }
