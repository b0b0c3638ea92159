layout(location = 0) in vec2 at;        // pixels from the top left
layout(location = 1) in vec2 inTexCoord;
layout(location = 2) in vec4 inFill;
layout(location = 3) in vec4 inEdge;
layout(location = 4) in vec4 inMode;    // the only bytes not normalised

uniform vec2 size;

out vec2 texCoord;
out vec4 fill;
#ifndef BARE
out vec4 edge;
flat out ivec4 mode;
#endif

void main()
{
    texCoord = inTexCoord;
    fill = vec4(inFill.rgb, 1) * inFill.a;
#ifndef BARE
    edge = vec4(inEdge.rgb, 1) * inEdge.a;
    mode = ivec4(inMode);
#endif
    gl_Position = vec4(at.x / size.x * 2 - 1, 1 - at.y / size.y * 2, 0, 1);
}
