namespace Brindlecourt.Engine;

/// <summary>Shows what lies below its object only within the object's <see cref="Area"/>, as a list does with its rows.</summary>
public sealed class ClipArea : Behaviour;
