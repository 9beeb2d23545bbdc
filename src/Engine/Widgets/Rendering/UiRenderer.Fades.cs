using System.Numerics;
using Raylib_cs;

namespace SableFen.Engine;

/// <summary>
/// Fades are as wide as the window, and a software renderer spends most of a textured quad on its lookups: these have a shader without
/// a texture.
/// </summary>
public sealed partial class UiRenderer
{
    private const string FadeVertex = """
        #version 330
        in vec3 vertexPosition;
        in vec2 vertexTexCoord;
        in vec4 vertexColor;
        uniform mat4 mvp;
        noperspective out vec4 color;

        void main()
        {
            color = vertexColor * vertexTexCoord.y;
            gl_Position = mvp * vec4(vertexPosition, 1.0);
        }
        """;

    private const string FadeFragment = """
        #version 330
        noperspective in vec4 color;
        out vec4 result;
        void main() { result = color; }
        """;

    private Shader fadeShader;
    private int fadeGeneration;

    internal void Fade(Area area, Color color, bool fromBottom)
    {
        if (fadeGeneration != GpuResources.Generation)
        {
            fadeGeneration = GpuResources.Generation;
            fadeShader = Raylib.LoadShaderFromMemory(FadeVertex, FadeFragment);
        }

        (float top, float height) = fromBottom ? (0f, 1f) : (1f, -1f);
        Raylib.BeginShaderMode(fadeShader);
        Quad(White.Texture.Id, Vector2.One, 0f, top, 0f, height, area, color);
        Raylib.EndShaderMode();
    }
}
