namespace Engine;

/// <summary>
/// Marks objects that draw the graphics below them by themselves, such as widgets; the world renderer skips those graphics.
/// </summary>
public interface IDrawsGraphics;
