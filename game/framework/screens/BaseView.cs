namespace Brindlecourt;

/// <summary>The display objects of a screen.</summary>
public class BaseView : Behaviour;
