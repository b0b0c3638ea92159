namespace Engine;

/// <summary>Worn by objects that draw the graphics below them on their own, such as widgets; the world's picture leaves those out.</summary>
public interface IDrawsGraphics;
