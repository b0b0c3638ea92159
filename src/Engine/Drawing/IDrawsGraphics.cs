namespace Engine;

/// <summary>Marks objects that draw the graphics below them, such as widgets. The world renderer skips those graphics.</summary>
public interface IDrawsGraphics;
